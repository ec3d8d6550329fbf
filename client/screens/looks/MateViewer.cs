namespace Corvane3.UI;

/// <summary>Shows the companions that sit beside the table.</summary>
public sealed class MateViewer() : UnbuiltServant("伙伴", "Companions")
{
    public override int Depth => 1;
}
