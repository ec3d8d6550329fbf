using Corvane3.Tools.Lab;

namespace Corvane3.Tests.Tools;

/// <summary>Every puzzle that comes with the game can be solved, and its solution stands in it.</summary>
public sealed class PuzzleTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    [Fact]
    public void Every_puzzle_has_its_solution()
    {
        var puzzles = Directory.GetFiles(content.Data.PathOf("Puzzle"), "*.lua", SearchOption.AllDirectories);
        Assert.NotEmpty(puzzles);
        foreach (var file in puzzles)
        {
            var told = new StringWriter();
            using var puzzle = new Puzzle(file, content.Data, told);
            Assert.True(puzzle.Load() && puzzle.PlaySolution(), $"{file}: {told}");
        }
    }
}
