namespace Corvane3.UI;

/// <summary>Shows the entrances of monsters.</summary>
public sealed class CutinViewer() : UnbuiltServant("特写", "Cut-ins")
{
    public override int Depth => 1;
}
