using System.Globalization;
using Corvane3;

namespace Kestrel.Bot;

/// <summary>The rules that turn what happened in the arena into results, names and files.</summary>
public static class ArenaReport
{
    public const string OutputDir = "Data/BotArena/";

    private const int MaxTokenLength = 40;

    /// <summary>Results go by seat name, so the two must differ even for one bot.</summary>
    public static string SeatName(BotDef bot, int seat) => bot.displayName + (seat == 0 ? " A" : " B");

    public static AiCommand SeatCommand(BotDef bot, string deckPath, string? executorOverride, string seatName)
    {
        var command = BotRoster.CommandFor(bot, deckPath, seatName);
        var keepsOwn = string.IsNullOrWhiteSpace(executorOverride) || executorOverride.Equals("Auto", StringComparison.OrdinalIgnoreCase);
        return keepsOwn ? command : command.With("Deck", executorOverride!.Trim());
    }

    public static int SeedFor(ArenaConfig cfg, int duelIndex, int seat) => cfg.seed == 0 ? 0 : cfg.seed * 1000 + duelIndex * 2 + seat;

    /// <summary>Returns the seed of a duel, positive and odd, for a host that can seed its rules engine; 0 without a seed.</summary>
    [Contract] public static int CoreSeedFor(ArenaConfig cfg, int duelIndex) => cfg.seed == 0 ? 0 : (duelIndex * 104729 + cfg.seed * 7919) & int.MaxValue | 1;

    public static BotVerdict Verdict(string username, int result, int turn) => new(username, result switch { 0 => "win", 1 => "lose", _ => "draw" }, turn);

    /// <summary>Enters the result of a duel. One verdict decides it; what the observer saw never does.</summary>
    public static void Resolve(DuelRecord record, ArenaResult result, int observerTurns, string? noVerdictNote)
    {
        var (a, b) = (record.verdictA, record.verdictB);
        record.turns = Math.Max(observerTurns, Math.Max(a?.turn ?? 0, b?.turn ?? 0));
        var claims = new[] { Claim(a, "A", "B"), Claim(b, "B", "A") }.OfType<string>().Distinct().ToList();
        record.winner = claims is [var agreed] ? agreed : "error";
        record.winnerName = record.winner switch { "A" => result.nameA, "B" => result.nameB, _ => null };
        if (claims.Count == 2) record.error = $"verdicts disagree: A={a!.result} B={b!.result}";
        if (claims.Count == 0)
            record.error = $"no bot verdict (duel ended without MSG_WIN reaching a bot{(string.IsNullOrEmpty(noVerdictNote) ? "" : "; " + noVerdictNote)})";

        static string? Claim(BotVerdict? verdict, string own, string other) => verdict?.result switch
        {
            null => null,
            "win" => own,
            "lose" => other,
            _ => "draw",
        };
    }

    public static void Tally(ArenaResult result, DuelRecord record)
    {
        result.duels.Add(record);
        result.winsA = Count("A");
        result.winsB = Count("B");
        result.draws = Count("draw");
        result.completed = result.duels.Count;
        result.errors = result.completed - result.Played;
        result.averageTurns = result.duels.Where(duel => duel.winner != "error").Select(duel => (float)duel.turns).DefaultIfEmpty().Average();

        int Count(string winner) => result.duels.Count(duel => duel.winner == winner);
    }

    public static string Summary(ArenaResult r)
    {
        var failed = r.status.StartsWith("bad deck", StringComparison.Ordinal) || r.status.StartsWith("failed", StringComparison.Ordinal);
        var seconds = (int)r.totalSeconds;
        return $"{r.nameA ?? "A"} {r.winsA} - {r.winsB} {r.nameB ?? "B"} ({(r.draws > 0 ? Counted(r.draws, "draw") : "")}{Counted(r.errors, "error")}"
            + string.Create(CultureInfo.InvariantCulture, $"avg {r.averageTurns:0.0} turns, {seconds / 60}m{seconds % 60:00}s)")
            + (r.cancelled ? " [cancelled]" : failed ? $" [{r.status}]" : "");

        static string Counted(int count, string what) => $"{count} {what}{(count == 1 ? "" : "s")}, ";
    }

    public static string ReportFileName(ArenaResult result, DateTime now) =>
        string.Create(CultureInfo.InvariantCulture,
            $"{OutputDir}{now:yyyyMMdd-HHmmss}-{FileToken(result.config.deckA)}-vs-{FileToken(result.config.deckB)}.json");

    public static string FileToken(string? deckPath)
    {
        if (string.IsNullOrEmpty(deckPath)) return "none";
        var token = string.Concat(deckPath.Select(c => char.IsLetterOrDigit(c) || c is '-' or '.' ? c : '_')).Trim('_');
        return token == "" ? "deck" : token[..Math.Min(token.Length, MaxTokenLength)];
    }

    public static string? JournalFile(ArenaConfig cfg, int index, string seat) =>
        string.IsNullOrWhiteSpace(cfg.journalDir) ? null : Path.Combine(cfg.journalDir, $"duel-{index:0000}-{seat}.jsonl");
}
