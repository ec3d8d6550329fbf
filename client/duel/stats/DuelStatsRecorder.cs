using Corvane3;
using Kestrel.Tournament;

namespace Kestrel.Duel;

/// <summary>Records the statistics of the next duel once it is armed. Every launch disarms it, so arm it afterwards.</summary>
public static class DuelStatsRecorder
{
    [Contract] public static bool Recording
    {
        get => Stats.Recording;
        set => Stats.Recording = value;
    }

    private static DuelStats Stats => Program.instance.kelcore.Stats;

    /// <inheritdoc cref="DuelStats.Arm"/>
    public static void Arm(string? youName, string? youCharacterId, string? foeName, string? foeCharacterId, Action<DuelStatLine>? finished = null) =>
        Stats.Arm(
            new DuelStatLine { you = { name = youName, characterId = youCharacterId }, foe = { name = foeName, characterId = foeCharacterId } }, finished);

    [Contract] public static void Disarm() => Stats.Disarm();

    /// <summary>Hands the finished line over once; null when no duel has reached its result.</summary>
    public static DuelStatLine? Take() => Stats.Take();

    /// <summary>Counts one message of the running duel. The duel screen does so for all that it processes.</summary>
    [Contract] public static void Observe(Package message) => Stats.Observe(Program.instance.kelcore.Session, message);
}
