namespace Corvane3.UI;

/// <summary>The table on which duels take place.</summary>
public sealed class KelCore() : UnbuiltServant("决斗", "Duel")
{
    public override int Depth => -1;
}
