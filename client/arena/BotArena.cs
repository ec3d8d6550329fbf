using Corvane3;

namespace Kestrel.Bot;

/// <summary>Plays a series of duels between two AI seats on the duel screen, and writes a report. One run at a time.</summary>
public static class BotArena
{
    /// <summary>The setting that holds the password of the arena's room.</summary>
    public const string PasswordKey = "KSTRRecorderPassword";

    public static string RecorderPassword => Config.Get(PasswordKey, "Quillfern");

    /// <summary>The result of the running or the last run.</summary>
    public static ArenaResult? Current => Program.instance.Arena?.Result;

    public static bool Running => Current is { done: false };

    /// <param name="progress">Gets the result after every duel, and once more at the end.</param>
    public static Task<ArenaResult> RunAsync(ArenaConfig cfg, IProgress<ArenaResult>? progress = null, CancellationToken ct = default)
    {
        ArgumentNullException.ThrowIfNull(cfg);
        if (Running) throw new InvalidOperationException("BotArena is already running.");
        return (Program.instance.Arena = new ArenaRun(cfg, progress, ct)).RunAsync();
    }
}
