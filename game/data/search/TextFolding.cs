using System.Globalization;
using System.Text;

namespace Corvane3.Data;

/// <summary>
/// Compares texts whatever their case, width and kind of kana, by the rules of the invariant culture. As those are slow, each
/// character is folded once into the first of its equals, and folded texts are searched like any others.
/// </summary>
internal static class TextFolding
{
    private const CompareOptions Options = CompareOptions.IgnoreCase | CompareOptions.IgnoreKanaType | CompareOptions.IgnoreWidth;
    private const char NotFoldable = '\uFFFF';
    private const int ShortText = 1024;

    private static readonly CompareInfo Comparer = CultureInfo.InvariantCulture.CompareInfo;
    private static readonly Lock Gate = new();
    private static readonly Dictionary<string, char> FirstOfKey = [];
    private static readonly char[] Folded = new char[char.MaxValue + 1];

    // Small letters come first, so that folding a plain text gives its lower case.
    static TextFolding()
    {
        for (var sign = '\x7E'; sign > 0; sign--) FoldChar(sign);
    }

    /// <summary>Folds a text; null if it has marks or signs whose meaning depends on their neighbors.</summary>
    public static string? Fold(string text)
    {
        if (Ascii.IsValid(text)) return text.ToLowerInvariant();
        Span<char> folded = text.Length <= ShortText ? stackalloc char[text.Length] : new char[text.Length];
        for (var i = 0; i < text.Length; i++)
        {
            var sign = Folded[text[i]];
            if (sign == 0) sign = FoldChar(text[i]);
            if (sign == NotFoldable) return null;
            folded[i] = sign;
        }
        return new string(folded);
    }

    public static bool Contains(string text, string part) => Comparer.IndexOf(text, part, Options) >= 0;

    public static bool AreEqual(string text, string other) => Comparer.Compare(text, other, Options) == 0;

    private static char FoldChar(char sign)
    {
        lock (Gate)
        {
            if (!StandsAlone(sign)) return Folded[sign] = NotFoldable;
            var key = Convert.ToHexString(Comparer.GetSortKey(sign.ToString(), Options).KeyData);
            FirstOfKey.TryAdd(key, sign);
            return Folded[sign] = FirstOfKey[key];
        }
    }

    private static bool StandsAlone(char sign)
    {
        if (char.IsSurrogate(sign) || IsMark(sign) || char.GetUnicodeCategory(sign) == UnicodeCategory.OtherNotAssigned) return false;
        var text = sign.ToString();
        if (AreEqual(text, "")) return false;
        // Some signs equal several others, as the ligature "ﬁ" does. Three dots in one are not worth the slow way.
        var parts = text.Normalize(NormalizationForm.FormKD);
        return char.IsPunctuation(sign) || parts.Skip(1).All(IsMark) || !AreEqual(text, parts);
    }

    private static bool IsMark(char sign) => char.GetUnicodeCategory(sign)
        is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format;
}
