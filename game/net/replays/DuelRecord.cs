using Corvane3.Rules.Messages;

namespace Corvane3.Net;

/// <summary>
/// The file of a duel as one player saw it: packets back to back, each a number, the length of its body as four bytes,
/// and the body. Besides the engine's messages it holds the kinds named here.
/// </summary>
public static class DuelRecord
{
    /// <summary>A chat line.</summary>
    public const byte Chat = 230;

    /// <summary>The classic replay that the server sent at the end.</summary>
    public const byte Replay = 231;

    /// <summary>The players' names and the generation of the rules; stands first.</summary>
    public const byte Names = 235;

    private const int HeaderLength = 5;

    public static byte[] Write(IEnumerable<RecordedPacket> packets)
    {
        var file = new MessageWriter();
        foreach (var packet in packets)
        {
            file.Byte(packet.Function);
            file.Int(packet.Data.Length);
            file.Bytes(packet.Data);
        }
        return file.Written.ToArray();
    }

    /// <summary>Ends before the first packet that is cut off.</summary>
    public static IEnumerable<RecordedPacket> Read(byte[] file)
    {
        for (var at = 0; file.Length - at >= HeaderLength;)
        {
            var length = BitConverter.ToInt32(file, at + 1);
            if (length < 0 || length > file.Length - at - HeaderLength) yield break;
            yield return new RecordedPacket(file[at], file.AsSpan(at + HeaderLength, length).ToArray());
            at += HeaderLength + length;
        }
    }
}
