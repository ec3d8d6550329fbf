namespace Corvane3.UI;

/// <summary>The map of the moor, with a duel at every stone.</summary>
public sealed class DuelLegends() : UnbuiltServant("决斗传说", "Duel Legends")
{
    public override int Depth => 4;
}
