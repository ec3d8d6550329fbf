namespace Corvane3.UI;

/// <summary>What the player's side of the table looks like.</summary>
public sealed class Appearance() : UnbuiltServant("外观", "Appearance")
{
    public override int Depth => 7;
}
