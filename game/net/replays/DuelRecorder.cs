using ArcanSharp.KelWrapper.Enums;
using Kestrel.Replays;

namespace Corvane3.Net;

/// <summary>
/// Keeps what a player sees and hears of a duel, until it is stored. Some servers send the classic replay after each duel, others keep those of a match back
/// until it is decided, or each player could read the other's deck. None says to which duel it belongs, but the last one is that of the last duel.
/// </summary>
public sealed class DuelRecorder
{
    /// <summary>Less than this is not worth a file.</summary>
    private const int MinPackets = 11;

    private readonly List<ReplayReader.Packet> packets = [];

    /// <summary>The replays that have come since <see cref="TakeLateReplays"/>.</summary>
    private readonly List<ReplayReader.Packet> replays = [];

    /// <summary>The names under which the duels of this connection were stored, by their number.</summary>
    private readonly Dictionary<int, string> stored = [];

    private int duel;

    /// <summary>True if enough of a duel was recorded to keep it.</summary>
    public bool HasDuel => packets.Count >= MinPackets && Start >= 0;

    private int Start => packets.FindLastIndex(packet => (GameMessage)packet.function is GameMessage.Start or GameMessage.ReloadField);

    public void Add(ReplayReader.Packet packet)
    {
        if (packet.function == (byte)GameMessage.Start) duel++;
        if (packet.function == DuelRecordFile.Replay)
        {
            packets.RemoveAll(earlier => earlier.function == DuelRecordFile.Replay);
            replays.Add(packet);
        }
        packets.Add(packet);
    }

    public void Clear() => packets.Clear();

    /// <summary>Forgets all duels, for a new connection.</summary>
    public void Reset()
    {
        Clear();
        replays.Clear();
        stored.Clear();
        duel = 0;
    }

    /// <summary>The last duel has been stored, or renamed.</summary>
    public void NoteStored(string name) => stored[duel] = name;

    /// <summary>Comes when the server has sent all replays that it will send for now. Returns those of duels that are stored already.</summary>
    public IReadOnlyList<(string Name, ReplayReader.Packet Replay)> TakeLateReplays()
    {
        var late = new List<(string, ReplayReader.Packet)>();
        var number = duel - replays.Count;
        foreach (var replay in replays)
            if (stored.TryGetValue(++number, out var name)) late.Add((name, replay));
        replays.Clear();
        return late;
    }

    /// <summary>The last duel as a file: the names, then the message that sets up the field, then the rest. Null without <see cref="HasDuel"/>.</summary>
    public byte[]? ToFile(ReplayReader.Packet names) => HasDuel ? DuelRecordFile.Write(packets.Skip(Start).Prepend(names)) : null;
}
