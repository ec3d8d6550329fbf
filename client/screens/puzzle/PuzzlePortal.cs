namespace Corvane3.UI;

/// <summary>The way to puzzles and tournaments.</summary>
public sealed class PuzzlePortal() : UnbuiltServant("残局", "Puzzles")
{
    public override int Depth => 4;
}
