using System.Globalization;
using System.Text;
using Corvane3.Rules.Messages;

namespace Corvane3.Net;

/// <summary>Exchanges the looks of players between clients in invisible chat lines. What comes in is not trusted.</summary>
public static class OnlineAppearanceSync
{
    /// <summary>No other kind of hidden line begins like this.</summary>
    private const string Marker = "\u2064\u2063\u2064";

    private const string Version = "1";
    private const char Separator = '\n';
    private const int FieldCount = 12;
    private const int MaxBytes = 512;
    private const int MaxTextLength = 40;

    /// <summary>The first three digits of an item's code tell its kind.</summary>
    private const int KindFactor = 10_000, FirstKind = 100, LastKind = 113;

    public static string Encode(OnlineAppearanceData data)
    {
        string[] fields =
        [
            Version, .. new[] { data.Case, data.Protector, data.Field, data.Grave, data.Stand, data.Mate, data.Face, data.Frame }.Select(
                code => code.ToString(CultureInfo.InvariantCulture)),
            Clean(data.DeckName), Clean(data.CharacterId), Clean(data.DeckGroup),
        ];
        return Marker + HiddenText.Hide(Encoding.UTF8.GetBytes(string.Join(Separator, fields)));
    }

    public static bool IsSyncMessage(string text) => text.StartsWith(Marker, StringComparison.Ordinal);

    /// <summary>Reads an appearance from a chat message. A code that belongs to another kind of item becomes the usual one of its own kind.</summary>
    public static bool TryParse(string text, out OnlineAppearanceData data)
    {
        data = new OnlineAppearanceData();
        if (!IsSyncMessage(text) || HiddenText.Reveal(text.AsSpan(Marker.Length), MaxBytes) is not { } bytes) return false;
        var fields = Encoding.UTF8.GetString(bytes).Split(Separator);
        if (fields.Length != FieldCount || fields[0] != Version) return false;
        data = new OnlineAppearanceData
        {
            Case = Item(fields[1], 1080001), Protector = OnTable(fields[2], 1070001), Field = OnTable(fields[3], 1090001),
            Grave = OnTable(fields[4], 1100001), Stand = OnTable(fields[5], 1110001), Mate = OnTable(fields[6], 1000001),
            Face = Item(fields[7], 1010001), Frame = Item(fields[8], 1030001),
            DeckName = Clean(fields[9]), CharacterId = Clean(fields[10]), DeckGroup = Clean(fields[11]),
        };
        return true;
    }

    private static int Item(string field, int usual) =>
        Number(field) is var code && (code == 0 || code / KindFactor == usual / KindFactor) ? code : usual;

    /// <summary>
    /// Reads an item on the table. Its code may also stand for a random one, for the one that goes with the field, or for a card's own companion. The table
    /// has a stand-in for codes that it does not know.
    /// </summary>
    private static int OnTable(string field, int usual) =>
        Number(field) is >= 0 and var code && code / KindFactor is < FirstKind or > LastKind ? code : Item(field, usual);

    private static int Number(string field) => int.TryParse(field, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : -1;

    /// <summary>Removes what a file name may not hold, since these texts are shown and used to find files.</summary>
    private static string Clean(string text)
    {
        var kept = string.Concat(text.Where(character => !char.IsControl(character) && !"/\\:*?\"<>|".Contains(character))).Trim();
        return MessageWriter.Fit(kept, MaxTextLength).ToString();
    }
}
