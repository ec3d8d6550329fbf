namespace Corvane3.UI;

/// <summary>Recorded duels.</summary>
public sealed class ReplaySelector() : UnbuiltServant("回放", "Replays")
{
    public override int Depth => 1;
}
