using Kestrel.Bot;

namespace Corvane3.Tests.Client;

/// <summary>The arena in the running game, on the real server.</summary>
public sealed class BotArenaTests : IDisposable
{
    private readonly LinkedGame game = new();

    public enum Moment { Hosting, Seating, Dueling }

    [Theory]
    [InlineData(Moment.Hosting)]
    [InlineData(Moment.Seating)]
    [InlineData(Moment.Dueling)]
    public void A_cancelled_run_writes_its_report_and_leaves_no_thread_or_server(Moment moment)
    {
        using var cancel = new CancellationTokenSource();
        var config = new ArenaConfig { deckA = "Good Boots", deckB = "Nine Fathoms", n = 5, seed = 1, journalDir = game.Folder.PathOf("Journals") };
        var run = BotArena.RunAsync(config, ct: cancel.Token);
        game.Until(() => moment switch
        {
            Moment.Hosting => game.Link.Server.IsRunning,
            Moment.Seating => game.Link.Ai.Running > 0,
            _ => game.Program.kelcore.showing,
        });
        Assert.Throws<InvalidOperationException>(() => { _ = BotArena.RunAsync(config, ct: cancel.Token); });

        cancel.Cancel();
        game.Until(() => run.IsCompleted);

        var report = Json.Read<ArenaResult>(game.Folder.Read(BotArena.Current!.reportPath!))!;
        Assert.Equal(("cancelled", true, true), (report.status, report.done, report.cancelled));
        Assert.Single(report.duels);
        Assert.Equal((0, null, null), (game.Link.Ai.Running, SmartExecutor.SeedOverride, SmartExecutor.JournalPath));
        game.UntilOutside(); // which asks whether the server still listens
    }

    public void Dispose() => game.Dispose();
}
