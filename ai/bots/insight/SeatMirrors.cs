using System.Collections.Concurrent;

namespace Kestrel.Bot;

/// <summary>The mirrors of all seats whose packets were received. Thread-safe; its lock is never held together with a mirror's.</summary>
internal sealed class SeatMirrors
{
    private readonly Lock gate = new();
    private readonly Dictionary<string, SeatMirror> streams = [];
    private readonly Dictionary<string, string> deckPaths = [];
    private readonly ConcurrentDictionary<string, InsightLevel> overrides = [];
    private volatile bool active;

    public bool Active => active;

    public void Reset()
    {
        lock (gate)
        {
            streams.Clear();
            deckPaths.Clear();
            active = false;
        }
    }

    public void SetOverride(string? seatKey, InsightLevel? level)
    {
        if (string.IsNullOrEmpty(seatKey)) return;
        if (level is { } forced) overrides[seatKey] = forced;
        else overrides.TryRemove(seatKey, out _);
    }

    public void ClearOverrides() => overrides.Clear();

    public InsightLevel? OverrideFor(string? seatKey) => overrides.TryGetValue(seatKey ?? "", out var level) ? level : null;

    public void RegisterSeatDeck(string? seatKey, string? deckPath)
    {
        if (string.IsNullOrEmpty(seatKey) || string.IsNullOrEmpty(deckPath)) return;
        lock (gate) deckPaths[seatKey] = deckPath;
    }

    public Insight InsightFor(string seatKey, InsightLevel level)
    {
        if (level != InsightLevel.None) active = true;
        return new Insight(this, seatKey, level);
    }

    public void Feed(string seatKey, SeatRole role, ReadOnlySpan<byte> packet, string? dialog = null, string? deckPath = null)
    {
        if (!active || packet.Length < 2 || seatKey == "") return;
        SeatMirror? stream;
        lock (gate)
        {
            if (!streams.TryGetValue(seatKey, out stream)) streams[seatKey] = stream = new SeatMirror(seatKey, dialog);
            stream.Role = role;
            if (!string.IsNullOrEmpty(deckPath)) deckPaths.TryAdd(seatKey, deckPath);
        }
        stream.Feed(packet);
    }

    /// <summary>The mirror of the only other player; null if there is none or more than one.</summary>
    public SeatMirror? OpponentOf(string seatKey)
    {
        lock (gate) return streams.Values.Where(stream => stream.Key != seatKey && stream.Role == SeatRole.Player).ToList() is [var only] ? only : null;
    }

    public string? DeckPathOf(string seatKey)
    {
        var isHuman = seatKey.StartsWith(DuelStateBus.HumanSeatPrefix, StringComparison.Ordinal);
        lock (gate) return deckPaths.GetValueOrDefault(seatKey) ?? (isHuman ? deckPaths.GetValueOrDefault(DuelStateBus.HumanSeatPrefix) : null);
    }
}
