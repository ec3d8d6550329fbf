using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Corvane3.Rules.Messages;

namespace Corvane3.Net;

/// <summary>The names that strangers choose. They stand before chat lines and in notices.</summary>
public static partial class PlayerName
{
    /// <summary>Characters that show nothing, although Unicode does not class them as formatting.</summary>
    private const string Blanks = "\u034F\u115F\u1160\u17B4\u17B5\u2800\u3164\uFFA0";

    /// <summary>Invisible too, but Persian words and many emoji need them.</summary>
    private const string Joiners = "\u200C\u200D";

    /// <summary>
    /// Removes line breaks, behind which a name could pass for a line of its own, and what nobody sees, but for joiners and the marks of emoji.
    /// Square brackets around all of it go too: "[System]" speaks for the server.
    /// </summary>
    public static string Clean(string name)
    {
        var seen = Seen(name);
        if (seen == "" || (seen[0] == '[' && seen.IndexOf(']') == seen.Length - 1)) return seen.Trim('[', ']').Trim();
        var kept = Keep(name, letter => IsSeen(letter) || IsVariation(letter) || Joiners.Contains(letter.ToString()));
        return IdleJoiner().Replace(kept, "").Trim();
    }

    /// <summary>Whether nobody could tell the names apart.</summary>
    public static bool AreAlike(string one, string other) => Seen(one) == Seen(other);

    /// <summary>The beginning of a name that fits into so many UTF-16 units, cleaned anew. No emoji loses a part, and no letter its accent.</summary>
    public static string Fit(string name, int units)
    {
        if (name.Length <= units) return name;
        var end = 0;
        while (end + StringInfo.GetNextTextElementLength(name, end) is var next && next <= units) end = next;
        return Clean(end > 0 ? name[..end] : MessageWriter.Fit(name, units).ToString());
    }

    /// <summary>What is left to tell names apart. An accent may be a letter's own or one put upon it.</summary>
    private static string Seen(string name) => Keep(name, IsSeen).Normalize();

    private static string Keep(string name, Func<Rune, bool> isKept) => string.Concat(name.EnumerateRunes().Where(isKept)).Trim();

    /// <summary>Whether a character leaves a gap, or can.</summary>
    internal static bool IsBlank(Rune letter) => Rune.IsWhiteSpace(letter) || Rune.IsControl(letter) || Blanks.Contains(letter.ToString());

    /// <summary>Whether a character shows by itself.</summary>
    internal static bool IsSeen(Rune letter) =>
        !Blanks.Contains(letter.ToString()) && !IsVariation(letter) && !IsReserved(letter) && Rune.GetUnicodeCategory(letter) is not
            (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);

    /// <summary>
    /// True for a character that stands for nothing yet. Fonts leave many of them out, and some cannot be normalized. Those between are kept: the newest emoji
    /// are among them until the runtime knows them.
    /// </summary>
    private static bool IsReserved(Rune letter) =>
        (letter.IsBmp || letter.Value >= 0xE0000) && Rune.GetUnicodeCategory(letter) == UnicodeCategory.OtherNotAssigned;

    /// <summary>True for a mark that chooses a form of the letter before it, such as the colored one.</summary>
    private static bool IsVariation(Rune letter) => letter.Value is (>= 0x180B and <= 0x180F) or (>= 0xFE00 and <= 0xFE0F) or (>= 0xE0100 and <= 0xE01EF);

    /// <summary>Joiners that follow no letter, or end the name.</summary>
    [GeneratedRegex(@"(?<=^|[\s\u200C\u200D])[\u200C\u200D]|[\u200C\u200D][\s\u200C\u200D]*$")]
    private static partial Regex IdleJoiner();
}
