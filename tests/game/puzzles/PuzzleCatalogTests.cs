using Corvane3.Puzzles;

namespace Corvane3.Tests.Game;

public sealed class PuzzleCatalogTests
{
    [Theory]
    [InlineData("--[[message\r\nWin.\r\n\r\nNow.\r\n]]\nDebug.AddCard(12,0)\nDebug.AddCard(13,0)\n--[[\nSolution:\nAttack.\n]]",
        "Win.|Now.", "Solution:|Attack.", 12)]
    [InlineData("Debug.AddCard(0,0)\nDebug.AddCard( 13 ,0)", "", "", 13)]
    [InlineData("--[[message\nWin.\n]]\nSolution:\nDebug.AddCard(OX,0)", "Win.", "", null)]
    [InlineData("]]\n--[[message\nDebug.AddCard(", "", "", null)]
    public void A_script_tells_its_texts_and_first_card(string script, string description, string solution, int? card)
    {
        var puzzle = Puzzle.Parse(PuzzleGroup.Root, "x", script);
        Assert.Equal((description, solution, card), (string.Join('|', puzzle.description), string.Join('|', puzzle.solution), puzzle.firstCard));
    }

    [Fact]
    public void Groups_list_their_scripts_by_name_without_the_hidden_and_the_unreadable()
    {
        using var folder = new TestFolder();
        foreach (var file in (string[])["b.lua", "A.lua", "notes.txt", "卡片特效1.lua", "_kstr-sandbox-1.lua", "Ford/卡片特效1.lua", "Ford/Deep/c.lua"])
            folder.Write("Puzzle/" + file, "");
        folder.Write("Puzzle/endless.lua", new string('\n', 1_000_000));
        folder.Write("Puzzle/locked.lua", "--");
        using var locked = File.Open(folder.PathOf("Puzzle/locked.lua"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        Assert.Equal(["Puzzle/A", "Puzzle/b", "Puzzle/Ford/卡片特效1"],
            PuzzleCatalog.GetGroups().SelectMany(PuzzleCatalog.GetPuzzles).Select(puzzle => puzzle.Path));
    }

    [Fact]
    public void New_puzzles_are_recommended_before_unsolved_ones()
    {
        using var folder = new TestFolder();
        foreach (var key in (string[])["A_Enter", "A_Clear", "B_Enter"]) Config.SetBool("Puzzle/" + key, true);
        var all = "ABC".Select(name => Puzzle.Parse(PuzzleGroup.Root, $"{name}", ""));
        Assert.Equal(["C", "B"], PuzzleCatalog.GetRecommendPuzzles(all, 2).Select(puzzle => puzzle.name));
    }

    [Theory]
    [InlineData("B", "A", "C")]
    [InlineData("B", "C", "A")] // one that was left out comes after the last
    [InlineData("ABC", "B", "B")]
    public void The_next_puzzle_is_an_unsolved_one(string solved, string current, string next)
    {
        using var folder = new TestFolder();
        foreach (var name in solved) Config.SetBool($"Puzzle/{name}_Clear", true);
        Assert.Equal("Puzzle/" + next, PuzzleCatalog.NextAfter("Puzzle/" + current, [.. "ABC".Select(name => Puzzle.Parse(PuzzleGroup.Root, $"{name}", ""))]));
    }
}
