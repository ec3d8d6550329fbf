using System.Text.RegularExpressions;
using System.Text.Unicode;

namespace Corvane3;

/// <summary>Says which texts can name a file on every system, so that decks and replays can be passed on.</summary>
public static partial class SafeName
{
    /// <summary>Characters that no file name may hold.</summary>
    public const string Forbidden = "\\/:*?\"<>|";

    /// <summary>The maximum length in bytes. File systems take 255, of which endings and the marks of temporary files need some.</summary>
    private const int MaxBytes = 200;

    /// <summary>Whether the text can name a file or folder as it stands.</summary>
    public static bool IsSafe(string name) => name.Length > 0 && Clean(name) == name;

    /// <summary>The text without all that a file name cannot hold. Empty when nothing is left.</summary>
    public static string Clean(string text)
    {
        var name = Shorten(string.Concat(text.Where(letter => !char.IsControl(letter) && !Forbidden.Contains(letter)))).TrimEnd('.', ' ');
        return IsReserved().IsMatch(name) ? "_" + name : name;
    }

    private static string Shorten(string name)
    {
        Utf8.FromUtf16(name, stackalloc byte[MaxBytes], out var fitting, out _);
        return name[..fitting];
    }

    /// <summary>Names that mean a device on some systems, whatever ending they have.</summary>
    [GeneratedRegex(@"^(CON|PRN|AUX|NUL|(COM|LPT)[0-9¹²³])\s*(\.|$)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex IsReserved();
}
