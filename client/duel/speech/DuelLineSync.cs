using System.Globalization;
using System.Text;
using System.Text.Unicode;
using Corvane3;
using Corvane3.Net;
using Corvane3.UI;

namespace Kestrel.Duel;

/// <summary>Carries a character's line to the other clients in a chat message: a marker, then <see cref="HiddenText"/>.</summary>
public static class DuelLineSync
{
    public const string Marker = "\u202C\u202C\u202C";

    private const int Version = 1, MaxPayloadBytes = 256, MaxKeyLength = 48, FieldCount = 7;

    public static bool CanSend => RoomServant.HasPeople && MultiplayerService.SelfSeat() >= 0 && TcpHelper.Connected;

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

    public static string Encode(RemoteLine line) => Marker + HiddenText.Hide(Encoding.UTF8.GetBytes(FormattableString.Invariant(
        $"{Version}|{line.CorpusKey}|{line.EventKey}|{line.Index}|{line.CardCode}|{line.TargetCode}|{(line.TargetFaceDown ? 1 : 0)}")));

    public static bool TryDecode(string content, out RemoteLine line)
    {
        line = default;
        var bytes = content.Length < Marker.Length ? null : HiddenText.Reveal(content.AsSpan(Marker.Length), MaxPayloadBytes);
        if (bytes is null || !Utf8.IsValid(bytes)) return false;
        var fields = Encoding.UTF8.GetString(bytes).Split('|');
        if (fields.Length < FieldCount || ParseInt(fields[0], 0) != Version) return false;
        line = new RemoteLine(
            SanitizeKey(fields[1]), SanitizeKey(fields[2]), ParseInt(fields[3], -1), ParseInt(fields[4], 0), ParseInt(fields[5], 0), fields[6] == "1");
        return true;
    }

    private static string? SanitizeKey(string key) =>
        key.Length is > 0 and <= MaxKeyLength && key.All(sign => char.IsAsciiLetterOrDigit(sign) || sign is '_' or '-') ? key : null;

    private static int ParseInt(string raw, int fallback) => int.TryParse(raw, CultureInfo.InvariantCulture, out var number) ? number : fallback;
}
