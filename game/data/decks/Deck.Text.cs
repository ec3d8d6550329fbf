using System.Globalization;
using System.Text;
using Corvane3.Data;

namespace Corvane3.Duel.ArcanSharp;

public sealed partial class Deck
{
    private const string LineEnd = "\r\n";

    /// <summary>Numbers up to here are never cards or items.</summary>
    internal const int LastNonCode = 100;

    private enum Section { None, Main, Extra, Side, Pickup, Protector, Case, Field, Grave, Stand, Mate }

    // A longer marker never begins like a shorter one, but the first that fits is taken.
    private static readonly (string Marker, Section Section)[] Markers =
    [
        ("#main", Section.Main),
        ("#extra", Section.Extra),
        ("!side", Section.Side),
        ("#pickup", Section.Pickup),
        ("#protector", Section.Protector),
        ("#case", Section.Case),
        ("#field", Section.Field),
        ("#grave", Section.Grave),
        ("#stand", Section.Stand),
        ("#mate", Section.Mate),
    ];

    /// <summary>Whether a text has any of a deck's parts, be they empty.</summary>
    public static bool IsDeck(string zdk) => Lines(zdk).Any(line => MarkedSection(line) is not null);

    /// <summary>The text of the deck's file. What other programs do not know looks like comments to them.</summary>
    public string GetZDK()
    {
        var text = new StringBuilder("#created by Corvane3");
        Cards("#main", Main);
        Cards("#extra", Extra);
        Cards("!side", Side);
        Line("#pickup");
        for (var slot = 0; slot < PickupSlots; slot++) Line($"#{Pickup[slot]}");
        Item("#case", Case);
        Item("#protector", Protector);
        Item("#field", Field);
        Item("#grave", Grave);
        Item("#stand", Stand);
        Item("#mate", Mate);
        if (deckId != "") Line($"##{deckId}");
        if (userId != "") Line($"###{userId}");
        return text.ToString();

        void Line(string line) => text.Append(LineEnd).Append(line);

        void Cards(string marker, List<int> codes)
        {
            Line(marker);
            foreach (var code in codes) Line(code.ToString(CultureInfo.InvariantCulture));
        }

        void Item(string marker, int id)
        {
            Line(marker);
            Line($"#{id}");
        }
    }

    private void Read(string zdk)
    {
        var section = Section.None;
        foreach (var line in Lines(zdk))
        {
            if (line.StartsWith("###", StringComparison.Ordinal) && userId == "") userId = line.Replace("###", "");
            else if (line.StartsWith("##", StringComparison.Ordinal) && deckId == "") deckId = line.Replace("##", "");
            else if (MarkedSection(line) is { } marked) section = marked;
            else if (int.TryParse(line.Replace("#", ""), NumberStyles.Integer, CultureInfo.InvariantCulture, out var code) && code > LastNonCode)
                Take(section, code);
        }
        FillPickup();
    }

    /// <summary>Text copied out of a quoted string carries its line ends as \r and \n.</summary>
    private static string[] Lines(string zdk) =>
        zdk.TrimStart('\uFEFF').Replace("\r", "").Replace("\\r", "").Replace("\\n", "\n").Split('\n', StringSplitOptions.RemoveEmptyEntries);

    private static Section? MarkedSection(string line)
    {
        foreach (var (marker, section) in Markers)
        {
            if (line.StartsWith(marker, StringComparison.Ordinal)) return section;
        }
        return null;
    }

    private void Take(Section section, int code)
    {
        switch (section)
        {
            case Section.Main: Main.Add(ZdkIdHelper.ToOfficial(code)); break;
            case Section.Extra: Extra.Add(ZdkIdHelper.ToOfficial(code)); break;
            case Section.Side: Side.Add(ZdkIdHelper.ToOfficial(code)); break;
            case Section.Pickup: Pickup.Add(code); break;
            case Section.Protector: Protector = code; break;
            case Section.Case: Case = code; break;
            case Section.Field: Field = code; break;
            case Section.Grave: Grave = code; break;
            case Section.Stand: Stand = code; break;
            case Section.Mate: Mate = code; break;
        }
    }
}
