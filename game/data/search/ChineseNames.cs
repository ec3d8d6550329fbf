using System.Buffers;

namespace Corvane3.Data;

/// <summary>Chinese names have blanks and middle dots between their parts, which nobody types.</summary>
internal static class ChineseNames
{
    private static readonly SearchValues<char> Separators = SearchValues.Create(" \u3000·・･‧•");

    /// <summary>Whether a name is what was typed, with or without its separators if that is Chinese.</summary>
    public static bool AreSame(string? name, string typed) => name == typed || name is not null && Language.HasChinese(typed) && Join(name) == Join(typed);

    /// <summary>Leaves out the separators.</summary>
    public static string Join(string text) =>
        text.AsSpan().ContainsAny(Separators) ? string.Concat(text.Where(sign => !Separators.Contains(sign))) : text;
}
