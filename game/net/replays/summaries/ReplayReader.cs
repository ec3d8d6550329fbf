using System.Text;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Rules.Messages;
using Thimble;

namespace Kestrel.Replays;

/// <summary>Reads replay files of both kinds for lists and playback. Damaged files give what can be read of them.</summary>
public static partial class ReplayReader
{
    /// <summary>The maximum size of a file. Real ones stay below a few megabytes.</summary>
    private const int MaxFileLength = 64 * 1024 * 1024;

    /// <summary>The maximum number of packets in a record. Duels that last until the decks are empty have a few thousand.</summary>
    internal const int MaxPackets = 100_000;

    /// <summary>The maximum size of a packet's body: no message is longer than a frame of the connection on which it came.</summary>
    private const int MaxPacketLength = ushort.MaxValue;

    /// <summary>One entry of a duel record: a message of the engine, or one of the kinds that only records know.</summary>
    public readonly record struct Packet(byte function, byte[] data);

    /// <exception cref="IOException">Also for a file that is too large to be a replay.</exception>
    public static byte[] ReadFile(string path) => DataFile.ReadBytes(path, MaxFileLength);

    /// <summary>Whether there is a duel in the file that can be played back.</summary>
    public static bool IsReplay(string path)
    {
        try
        {
            var file = ReadFile(path);
            return path.EndsWith(Ending, StringComparison.OrdinalIgnoreCase)
                ? ClassicReplay.Read(file).Players.All(player => player.Main.Count > 0)
                : ReadPackets(file).Any(packet => (GameMessage)packet.function is GameMessage.Start or GameMessage.ReloadField);
        }
        catch (Exception unreadable) when (IsDamage(unreadable))
        {
            return false;
        }
    }

    /// <summary>Fills in the seeds, the settings, names that are still missing, and the decks.</summary>
    public static void ReadHeader(byte[] file, ReplayInfo info)
    {
        try
        {
            var header = ReplayHeader.Read(file);
            (info.seed, info.seedsV2, info.tag) = (header.Seed, header.Seeds, header.IsTag);
            var body = new MessageReader(header.Body);
            var names = ClassicReplay.ReadNames(ref body, header.PlayerCount);
            info.startLp = body.Int();
            info.startHand = body.Int();
            info.drawCount = body.Int();
            info.opt = (uint)body.Int();
            for (var i = 0; i < names.Length; i++) ReadPlayer(ref body, info, names[i].Trim(), i);
        }
        catch (Exception damaged) when (IsDamage(damaged))
        {
            Log.Warn($"Replay {info.name} is damaged: {damaged.Message}");
        }
    }

    /// <summary>The last classic replay in a file of either kind, or null.</summary>
    public static byte[]? ExtractInnerReplay(string path, bool legacyZrp) => InnerReplays(path, legacyZrp).LastOrDefault();

    /// <summary>The first classic replay in a file, or null. Of a damaged one, the settings and whole decks that could be read.</summary>
    public static ZRP? ReadFirstReplay(ReplayInfo listed)
    {
        if (InnerReplays(listed.filePath, listed.legacyZrp) is not [var file, ..]) return null;
        try
        {
            return ZRP.Read(file);
        }
        catch (Exception damaged) when (IsDamage(damaged))
        {
            var part = new ReplayInfo { name = listed.name };
            ReadHeader(file, part);
            var players = Enumerable.Range(0, 2).Where(part.HasDeck).Select(seat => new ReplayPlayer(part.players[seat], part.main[seat], part.extra[seat]));
            return !part.HasDeck(0) ? null : new ZRP(new ClassicReplay
            {
                StartLp = part.startLp, StartHand = part.startHand, DrawCount = part.drawCount, Options = part.opt, Players = [.. players],
            });
        }
    }

    /// <summary>Ends before the first packet that is cut off or longer than any message, and where a record is longer than any duel.</summary>
    public static IEnumerable<Packet> ReadPackets(byte[] record)
    {
        const int headerLength = 5;
        for (int at = 0, read = 0; read < MaxPackets && record.Length - at >= headerLength; read++)
        {
            var length = BitConverter.ToInt32(record, at + 1);
            if (length < 0 || length > Math.Min(MaxPacketLength, record.Length - at - headerLength)) yield break;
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

    private static byte[][] InnerReplays(string path, bool legacyZrp)
    {
        try
        {
            var file = ReadFile(path);
            return legacyZrp ? [file] : [.. ReadPackets(file).Where(packet => packet.function == DuelRecordFile.Replay).Select(packet => packet.data)];
        }
        catch (Exception unreadable) when (IsDamage(unreadable))
        {
            Log.Warn($"Replay {path} cannot be read: {unreadable.Message}");
            return [];
        }
    }

    /// <summary>In a tag duel only the deck of each side's first player counts.</summary>
    private static void ReadPlayer(ref MessageReader body, ReplayInfo info, string name, int player)
    {
        int[] main = ClassicReplay.ReadCards(ref body), extra = ClassicReplay.ReadCards(ref body);
        var side = info.tag ? player / 2 : player;
        var isPartner = info.tag && player % 2 == 1;
        if (!isPartner) (info.main[side], info.extra[side]) = ([.. main], [.. extra]);
        var names = isPartner ? info.partners : info.players;
        if (string.IsNullOrWhiteSpace(names[side])) names[side] = name;
    }

    private static bool IsDamage(Exception failure) =>
        failure is IOException or InvalidDataException or UnauthorizedAccessException or SharpCompress.Common.SharpCompressException;
}
