namespace Corvane3.UI;

/// <summary>Where players find each other.</summary>
public sealed class OnlineServant() : UnbuiltServant("联机对战", "Multiplayer")
{
    public override int Depth => 1;
}
