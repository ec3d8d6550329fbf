using Corvane3.Rules.Messages;
using Kestrel.Replays;

namespace Corvane3.Net;

/// <summary>
/// The file of a duel as one player saw it: packets back to back, each a number, the length of its body as four bytes,
/// and the body. Besides the engine's messages it holds the kinds named here. <see cref="ReplayReader"/> reads it.
/// </summary>
public static class DuelRecordFile
{
    /// <summary>A chat line.</summary>
    public const byte Chat = 230;

    /// <summary>The classic replay that the server sent at the end.</summary>
    public const byte Replay = 231;

    /// <summary>The players' names and the generation of the rules; stands first.</summary>
    public const byte Names = 235;

    public static byte[] Write(IEnumerable<ReplayReader.Packet> packets)
    {
        var file = new MessageWriter();
        foreach (var packet in packets)
        {
            file.Byte(packet.function);
            file.Int(packet.data.Length);
            file.Bytes(packet.data);
        }
        return file.Written.ToArray();
    }

    /// <summary>
    /// Makes the packet with the names: for each side the player, the partner, and whoever of them plays now; then the generation of the rules.
    /// </summary>
    public static ReplayReader.Packet NamesPacket(RecordedSide near, RecordedSide far, int generation)
    {
        var body = new MessageWriter();
        new RecordedNames(near, far, generation).Write(ref body);
        return new ReplayReader.Packet(Names, body.Written.ToArray());
    }
}
