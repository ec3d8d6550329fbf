using System.Text;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Rules.Messages;

namespace Kestrel.Replays;

/// <summary>Reads replay files of both kinds for lists and playback. Damaged files give what can be read of them.</summary>
public static partial class ReplayReader
{
    /// <summary>One entry of a duel record: a message of the engine, or one of the kinds that only records know.</summary>
    public readonly record struct Packet(byte function, byte[] data);

    /// <summary>Fills in the seeds, the settings, names that are still missing, and the decks.</summary>
    public static void ReadHeader(byte[] file, ReplayInfo info)
    {
        try
        {
            var header = ReplayHeader.Read(file);
            (info.seed, info.seedsV2, info.tag) = (header.Seed, header.Seeds, header.IsTag);
            var body = new MessageReader(header.Body);
            var names = ClassicReplay.ReadNames(ref body, header.PlayerCount);
            (info.startLp, info.startHand, info.drawCount, info.opt) = (body.Int(), body.Int(), body.Int(), (uint)body.Int());
            for (var i = 0; i < names.Length; i++) ReadPlayer(ref body, info, names[i], SeatOf(i, info.tag));
        }
        catch (Exception damaged) when (IsDamage(damaged))
        {
            Log.Warn($"Replay {info.name} is damaged: {damaged.Message}");
        }
    }

    /// <summary>The classic replay in a file of either kind, or none.</summary>
    public static byte[]? ExtractInnerReplay(string path, bool legacyZrp)
    {
        try
        {
            var file = File.ReadAllBytes(path);
            return legacyZrp ? file : ReadPackets(file).LastOrDefault(packet => packet.function == DuelRecord.Replay).data;
        }
        catch (Exception unreadable) when (IsDamage(unreadable))
        {
            Log.Warn($"Replay {path} cannot be read: {unreadable.Message}");
            return null;
        }
    }

    /// <summary>Ends before the first packet that is cut off.</summary>
    public static IEnumerable<Packet> ReadPackets(byte[] record)
    {
        const int headerLength = 5;
        for (var at = 0; record.Length - at >= headerLength;)
        {
            var length = BitConverter.ToInt32(record, at + 1);
            if (length < 0 || length > record.Length - at - headerLength) yield break;
            yield return new Packet(record[at], record.AsSpan(at + headerLength, length).ToArray());
            at += headerLength + length;
        }
    }

    /// <summary>A text field of fixed length in bytes; empty when it does not fit into the buffer.</summary>
    public static string Unicode(byte[] bytes, int offset, int length)
    {
        if (offset + length > bytes.Length) return "";
        var text = Encoding.Unicode.GetString(bytes, offset, length);
        return (text.IndexOf('\0') is >= 0 and var end ? text[..end] : text).Trim();
    }

    /// <summary>Of a side's two players the first stands for it.</summary>
    private static int? SeatOf(int player, bool isTag) => !isTag ? player : player % 2 == 0 ? player / 2 : null;

    private static void ReadPlayer(ref MessageReader body, ReplayInfo info, string name, int? seat)
    {
        int[] main = ClassicReplay.ReadCards(ref body), extra = ClassicReplay.ReadCards(ref body);
        if (seat is not { } side) return;
        info.main[side].AddRange(main);
        info.extra[side].AddRange(extra);
        if (string.IsNullOrWhiteSpace(info.players[side])) info.players[side] = name.Trim();
    }

    private static bool IsDamage(Exception failure) =>
        failure is IOException or InvalidDataException or UnauthorizedAccessException or SharpCompress.Common.SharpCompressException;
}
