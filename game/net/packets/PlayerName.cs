using System.Globalization;
using System.Text;

namespace Corvane3.Net;

/// <summary>The names that strangers choose. They stand before chat lines and in notices.</summary>
internal static class PlayerName
{
    /// <summary>Letters without a look, which Unicode does not count among those that only format.</summary>
    private const string Blanks = "\u034F\u115F\u1160\u2800\u3164\uFFA0";

    /// <summary>
    /// Removes line breaks, behind which a name could pass for a line of its own, and what nobody sees, by which it could pass for another's.
    /// Square brackets around all of it go too: "[System]" speaks for the server.
    /// </summary>
    public static string Clean(string name)
    {
        var seen = string.Concat(name.EnumerateRunes().Where(IsSeen)).Trim();
        return seen.StartsWith('[') && seen.IndexOf(']') == seen.Length - 1 ? seen[1..^1].Trim() : seen;
    }

    private static bool IsSeen(Rune letter) => !Blanks.Contains(letter.ToString()) && Rune.GetUnicodeCategory(letter) is not
        (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);
}
