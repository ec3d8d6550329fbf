using System.Collections.Concurrent;
using System.Globalization;
using Auton.Game;
using Corvane3;
using Corvane3.Loop;
using Kestrel.Characters;
using Kestrel.Services;

namespace Kestrel.Bot;

/// <summary>One series of duels. A duel that fails becomes a record with an error, and the series goes on.</summary>
internal sealed partial class ArenaRun(ArenaConfig cfg, IProgress<ArenaResult>? progress, CancellationToken ct)
{
    private const string LogPrefix = "[KSTR arena] ";

    private readonly ConcurrentDictionary<string, BotVerdict> verdicts = [];
    private readonly long started = TimeProvider.System.GetTimestamp();

    public ArenaResult Result { get; } = new() { config = cfg, startedAt = DateTime.Now.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture) };

    private static Program Game => Program.instance;

    /// <summary>The seats work in the machine's time, however fast the frames are stepped.</summary>
    private float Now => (float)TimeProvider.System.GetElapsedTime(started).TotalSeconds;

    public async Task<ArenaResult> RunAsync()
    {
        var before = (SmartExecutor.Muted, SmartExecutor.SeedOverride, SmartExecutor.JournalPath);
        SmartExecutor.Muted = !cfg.verboseBots;
        GameBehavior.KSTR_DuelResult += OnBotVerdict;
        try
        {
            Result.status = await PlayAll();
        }
        catch (OperationCanceledException)
        {
            (Result.cancelled, Result.status) = (true, "cancelled");
        }
        catch (Exception failure)
        {
            Log.Error(LogPrefix + "the run failed", failure);
            Result.status = "failed: " + failure.Message;
        }
        GameBehavior.KSTR_DuelResult -= OnBotVerdict;
        (SmartExecutor.Muted, SmartExecutor.SeedOverride, SmartExecutor.JournalPath) = before;
        SmartExecutor.JournalDuel = 0;
        Finish();
        return Result;
    }

    /// <summary>Returns the final status.</summary>
    private async Task<string> PlayAll()
    {
        await Frame.ToMain();
        await Require(() => Game.BootScreen is null, 180, "game did not finish booting");
        await CharacterRegistry.Loaded.WaitAsync(ct);
        if (DeckProblem(cfg.deckA) is { } problemA) return "bad deck A: " + problemA;
        if (DeckProblem(cfg.deckB) is { } problemB) return "bad deck B: " + problemB;

        AiCommand a = CommandFor(cfg.deckA!, cfg.executorA, 0), b = CommandFor(cfg.deckB!, cfg.executorB, 1);
        (Result.nameA, Result.nameB, Result.commandA, Result.commandB) =
            (a["Name"], b["Name"], string.Join(' ', a.ToArguments()), string.Join(' ', b.ToArguments()));
        Log.Info($"{LogPrefix}run: {cfg.n} duel(s), A={Result.commandA} | B={Result.commandB}");
        for (var index = 1; index <= cfg.n; index++)
        {
            ct.ThrowIfCancellationRequested();
            Result.status = $"duel {index}/{cfg.n}";
            Record(await PlayOne(index, a, b));
            if (Result.cancelled) return "cancelled";
        }
        return "done";
    }

    private static string? DeckProblem(string? path) =>
        string.IsNullOrWhiteSpace(path) ? "empty" : DeckKey.Parse(path).Exists ? null : "not found under Deck/: " + path;

    private static AiCommand CommandFor(string deck, string? executor, int seat)
    {
        var bot = BotRoster.ForDeck(deck);
        return ArenaReport.SeatCommand(bot, deck, executor, ArenaReport.SeatName(bot, seat));
    }

    private void OnBotVerdict(string username, int result, int turn) => verdicts[username] = ArenaReport.Verdict(username, result, turn);

    private void Record(DuelRecord duel)
    {
        ArenaReport.Tally(Result, duel);
        Result.totalSeconds = Now;
        Log.Info($"{LogPrefix}duel {duel.index}: {duel.winner}{(duel.winnerName == null ? "" : $" ({duel.winnerName})")} turns={duel.turns} "
            + string.Create(CultureInfo.InvariantCulture, $"{duel.durationSeconds:0.0}s{(duel.error == null ? "" : " error=" + duel.error)}")
            + $" | {Result.nameA} {Result.winsA} - {Result.winsB} {Result.nameB}");
        Attempt("the progress sink", () => progress?.Report(Result));
    }

    private void Finish()
    {
        (Result.totalSeconds, Result.done) = (Now, true);
        Result.summary = ArenaReport.Summary(Result);
        var (path, text) = (ArenaReport.ReportFileName(Result, DateTime.Now), Json.Write(Result));
        if (Attempt("writing the report", () => SafeFile.WriteText(DataFolder.Current.PathOf(path), text))) Result.reportPath = path;
        if (!string.IsNullOrWhiteSpace(cfg.outPath)) Attempt("copying the report", () => SafeFile.WriteText(DataFolder.Current.PathOf(cfg.outPath), text));
        Log.Info(LogPrefix + Result.summary + (Result.reportPath == null ? "" : " -> " + path));
        Attempt("the progress sink", () => progress?.Report(Result));
    }

    private static bool Attempt(string what, Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception failure)
        {
            Log.Error($"{LogPrefix}{what} failed", failure);
            return false;
        }
    }
}
