using System.Globalization;
using System.Text;
using System.Text.Unicode;
using Corvane3;
using Corvane3.Net;
using Corvane3.UI;

namespace Kestrel.Duel;

/// <summary>Carries a character's line to the other clients in a chat message of invisible characters: a marker, then three bits a character.</summary>
public static class DuelLineSync
{
    public const string Marker = "\u202C\u202C\u202C";

    private const string Bit3Char = "\u200B\u200C\u200D\u2060\u2061\u2062\u2063\u2064";
    private const int Version = 1, MaxPayloadBytes = 256, MaxKeyLength = 48, FieldCount = 7, LengthBytes = 2;

    public static bool CanSend => !RoomServant.FromSolo && !RoomServant.FromHandTest && MultiplayerService.SelfSeat() >= 0 && TcpHelper.Connected;

    public static void SendHello() => Send(RemoteLine.Hello);

    public static void Send(RemoteLine line)
    {
        if (CanSend) TcpHelper.CtosMessage_Chat(Encode(line));
    }

    /// <summary>False for ordinary chat. Whatever has the marker is consumed, also when it is malformed.</summary>
    public static bool TryHandle(int player, string content)
    {
        if (!content.StartsWith(Marker, StringComparison.Ordinal)) return false;
        if (new RoomSeat(player).IsDuelist && Program.instance.kelcore.showing && TryDecode(content, out var line))
            Program.instance.kelcore.Session.RemoteLines.Add(player, line);
        return true;
    }

    public static string Encode(RemoteLine line) => Marker + Hide(Encoding.UTF8.GetBytes(FormattableString.Invariant(
        $"{Version}|{line.CorpusKey}|{line.EventKey}|{line.Index}|{line.CardCode}|{line.TargetCode}|{(line.TargetFaceDown ? 1 : 0)}")));

    public static bool TryDecode(string content, out RemoteLine line)
    {
        line = default;
        if (content.Length < Marker.Length || Reveal(content[Marker.Length..]) is not { } bytes || !Utf8.IsValid(bytes)) return false;
        var fields = Encoding.UTF8.GetString(bytes).Split('|');
        if (fields.Length < FieldCount || ParseInt(fields[0], 0) != Version) return false;
        line = new RemoteLine(
            SanitizeKey(fields[1]), SanitizeKey(fields[2]), ParseInt(fields[3], -1), ParseInt(fields[4], 0), ParseInt(fields[5], 0), fields[6] == "1");
        return true;
    }

    /// <summary>The length in 16 bits and then the bytes, the most significant bit first.</summary>
    public static string Hide(byte[] bytes)
    {
        byte[] payload = [(byte)(bytes.Length >> 8), (byte)bytes.Length, .. bytes];
        var bits = payload.SelectMany(value => BitsOf(value, 8));
        return string.Concat(bits.Chunk(3).Select(group => Bit3Char[ValueOf(group) << (3 - group.Length)]));
    }

    private static byte[]? Reveal(string hidden)
    {
        if (!hidden.All(Bit3Char.Contains)) return null;
        var payload = hidden.SelectMany(sign => BitsOf(Bit3Char.IndexOf(sign), 3)).Chunk(8)
            .Where(group => group.Length == 8).Select(group => (byte)ValueOf(group)).ToArray();
        var length = payload.Length < LengthBytes ? 0 : payload[0] << 8 | payload[1];
        return length is 0 or > MaxPayloadBytes || payload.Length < LengthBytes + length ? null : payload[LengthBytes..(LengthBytes + length)];
    }

    private static IEnumerable<int> BitsOf(int value, int count) => Enumerable.Range(1, count).Select(place => value >> (count - place) & 1);

    private static int ValueOf(int[] bits) => bits.Aggregate(0, (value, bit) => value << 1 | bit);

    private static string? SanitizeKey(string key) =>
        key.Length is > 0 and <= MaxKeyLength && key.All(sign => char.IsAsciiLetterOrDigit(sign) || sign is '_' or '-') ? key : null;

    private static int ParseInt(string raw, int fallback) => int.TryParse(raw, CultureInfo.InvariantCulture, out var number) ? number : fallback;
}
