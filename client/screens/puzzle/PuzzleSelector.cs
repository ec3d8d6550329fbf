namespace Corvane3.UI;

/// <summary>Puzzles, and boards that players lay out themselves.</summary>
public sealed class PuzzleSelector() : UnbuiltServant("沙盒", "Sandbox")
{
    public override int Depth => 2;
}
