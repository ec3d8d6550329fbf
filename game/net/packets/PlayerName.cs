using System.Globalization;
using System.Text;

namespace Corvane3.Net;

/// <summary>The names that strangers choose. They stand before chat lines and in notices.</summary>
internal static class PlayerName
{
    /// <summary>
    /// Removes line breaks, behind which a name could pass for a line of its own, and what nobody sees, by which it could pass for another's.
    /// </summary>
    public static string Clean(string name) => string.Concat(name.EnumerateRunes().Where(letter => Rune.GetUnicodeCategory(letter) is not
        (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator)));
}
