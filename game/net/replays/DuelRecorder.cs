using ArcanSharp.KelWrapper.Enums;
using Kestrel.Replays;

namespace Corvane3.Net;

/// <summary>Keeps what a player sees and hears of a duel, until it is stored.</summary>
public sealed class DuelRecorder
{
    /// <summary>Less than this is not worth a file.</summary>
    private const int MinPackets = 11;

    private readonly List<ReplayReader.Packet> packets = [];

    /// <summary>True if enough of a duel was recorded to keep it.</summary>
    public bool HasDuel => packets.Count >= MinPackets && Start >= 0;

    private int Start => packets.FindLastIndex(packet => (GameMessage)packet.function is GameMessage.Start or GameMessage.ReloadField);

    public void Add(ReplayReader.Packet packet) => packets.Add(packet);

    public void Clear() => packets.Clear();

    /// <summary>The last duel as a file: the names, then the message that sets up the field, then the rest. Null without <see cref="HasDuel"/>.</summary>
    public byte[]? ToFile(ReplayReader.Packet names) => HasDuel ? DuelRecordFile.Write(packets.Skip(Start).Prepend(names)) : null;
}
