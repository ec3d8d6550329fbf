using Kestrel.Bot;

namespace Corvane3.Tests.Client;

public sealed class ArenaReportTests
{
    [Theory]
    [InlineData(0, 1, "A", null)]
    [InlineData(1, null, "B", null)]
    [InlineData(2, 2, "draw", null)]
    [InlineData(0, 0, "error", "verdicts disagree: A=win B=win")]
    [InlineData(null, null, "error", "no bot verdict (duel ended without MSG_WIN reaching a bot; seen)")]
    public void Verdicts_decide_a_duel(int? a, int? b, string winner, string? error)
    {
        var record = new DuelRecord { verdictA = a is { } x ? ArenaReport.Verdict("A", x, 9) : null,
            verdictB = b is { } y ? ArenaReport.Verdict("B", y, 8) : null };
        ArenaReport.Resolve(record, new ArenaResult(), observerTurns: 9, "seen");
        Assert.Equal((winner, error, 9), (record.winner, record.error, record.turns));
    }

    [Fact]
    public void The_summary_and_the_file_name_tell_the_run()
    {
        var result = new ArenaResult { nameA = "Alpha A", totalSeconds = 754.9f, cancelled = true,
            config = new() { deckA = "Cup/My Deck (2)", deckB = "../" } };
        foreach (var (winner, turns) in new[] { ("A", 10), ("draw", 13), ("error", 99) }) ArenaReport.Tally(result,
            new DuelRecord { winner = winner, turns = turns });
        Assert.Equal("Alpha A 1 - 0 B (1 draw, 1 error, avg 11.5 turns, 12m34s) [cancelled]", ArenaReport.Summary(result));
        Assert.Equal("Data/BotArena/20260102-030405-Cup_My_Deck__2-vs-...json", ArenaReport.ReportFileName(result, new DateTime(2026, 1, 2, 3, 4, 5)));
    }
}
