using ArcanSharp.KelWrapper.Enums;
using Kestrel.Replays;

namespace Corvane3.Net;

/// <summary>
/// Keeps what a player sees and hears of a duel, until it is stored. Some servers send the classic replay after each duel, others keep those of a match back
/// until it is decided, or each player could read the other's deck. None says to which duel it belongs, but the last one is that of the last duel.
/// Duels are numbered from 1, since the next one may begin before the last one is stored.
/// </summary>
public sealed class DuelRecorder
{
    /// <summary>Less than this is not worth a file.</summary>
    private const int MinPackets = 11;

    private readonly List<(int Duel, ReplayReader.Packet Packet)> packets = [];

    /// <summary>The replays that have come since <see cref="TakeLateReplays"/>.</summary>
    private readonly List<ReplayReader.Packet> replays = [];

    /// <summary>The names under which the duels of this connection were stored, by their number.</summary>
    private readonly Dictionary<int, string> stored = [];

    /// <summary>The last duel that has a winner.</summary>
    private int? decided;

    /// <summary>The number of the duel that is being recorded.</summary>
    public int Last { get; private set; }

    /// <summary>
    /// Keeps a packet, unless there are more already than anybody reads. A server can send them without end, and with each start come the players' looks.
    /// </summary>
    public void Add(ReplayReader.Packet packet)
    {
        if (packet.function == (byte)GameMessage.Start) Last++;
        if (packet.function == (byte)GameMessage.Win)
        {
            if (decided == Last) return; // the next duel was called off before it began
            decided = Last;
        }
        if (packet.function == DuelRecordFile.Replay)
        {
            packets.RemoveAll(earlier => earlier.Duel == Last && earlier.Packet.function == DuelRecordFile.Replay);
            replays.Add(packet);
        }
        if (packets.Count < ReplayReader.MaxPackets) packets.Add((Last, packet));
    }

    /// <summary>Forgets this duel and those before.</summary>
    public void Clear(int duel) => packets.RemoveAll(packet => packet.Duel <= duel);

    /// <summary>Forgets all duels, for a new connection.</summary>
    public void Reset()
    {
        packets.Clear();
        replays.Clear();
        stored.Clear();
        (Last, decided) = (0, null);
    }

    /// <summary>The duel has been stored, or renamed.</summary>
    public void NoteStored(int duel, string name) => stored[duel] = name;

    /// <summary>Comes when the server has sent all replays that it will send for now. Returns those of duels that are stored already.</summary>
    public IReadOnlyList<(string Name, ReplayReader.Packet Replay)> TakeLateReplays()
    {
        var late = new List<(string, ReplayReader.Packet)>();
        var duel = Last - replays.Count;
        foreach (var replay in replays)
        {
            if (stored.Remove(++duel, out var name)) late.Add((name, replay));
            else if (duel < Last) packets.Add((duel, replay));
        }
        replays.Clear();
        return late;
    }

    /// <summary>True if enough of the duel was recorded to keep it.</summary>
    public bool Has(int duel) => Find(duel) is not null;

    /// <summary>The duel as a file: the names, then the message that sets up the field, then the rest. Null unless the recorder <see cref="Has"/> it.</summary>
    public byte[]? ToFile(int duel, ReplayReader.Packet names) => Find(duel) is { } found ? DuelRecordFile.Write(found.Prepend(names)) : null;

    private IEnumerable<ReplayReader.Packet>? Find(int duel)
    {
        var recorded = packets.Where(packet => packet.Duel == duel).Select(packet => packet.Packet).ToList();
        var start = recorded.FindLastIndex(packet => (GameMessage)packet.function is GameMessage.Start or GameMessage.ReloadField);
        return recorded.Count >= MinPackets && start >= 0 ? recorded.Skip(start) : null;
    }
}
