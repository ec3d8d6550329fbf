using System.Runtime.CompilerServices;
using Corvane3;

namespace Kestrel.Bot;

/// <summary>State that the scoring bots of one data folder share: the settings that a host writes before it starts one, and the mirrors of the seats.</summary>
internal sealed class BotHost
{
    private static readonly ConditionalWeakTable<DataFolder, BotHost> Hosts = [];

    public static BotHost Current => Hosts.GetOrCreateValue(DataFolder.Current);

    public int? SeedOverride { get; set; }
    public ILookaheadOracle? Oracle { get; set; }
    public IReadOnlyDictionary<string, float>? KnobOverrides { get; set; }
    public bool Verbose { get; set; }
    public bool Muted { get; set; }
    public string? JournalPath { get; set; }
    public int JournalDuel { get; set; }

    public SeatMirrors Mirrors { get; } = new();
}
