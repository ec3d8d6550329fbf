using System.Text.RegularExpressions;

namespace Corvane3.Duel;

/// <summary>Finds the words of a card's text that say what a choice is for. Card texts name the choice and, right behind it, what becomes of it.</summary>
public static partial class ChoicePurpose
{
    /// <summary>Null if the text has no such words, or several that could be meant.</summary>
    public static string? In(string cardText)
    {
        var text = Breaks().Replace(cardText, " ");
        var found = English().Matches(text).Concat(Chinese().Matches(text)).ToList();
        return found is [var only] ? Begin(only.Groups["verb"].Value + only.Groups["rest"].Value) : null;

        static string Begin(string words) => char.ToUpperInvariant(words[0]) + words[1..];
    }

    [GeneratedRegex(@"\s+")]
    private static partial Regex Breaks();

    [GeneratedRegex(
        @"\b(?:(?<verb>target|choose|declare)(?:ing)?(?<rest> (?:\d|up to|an? |any )[^.]*)|(?<verb>remove)(?<rest> up to [^,.]*))", RegexOptions.IgnoreCase)]
    private static partial Regex English();

    /// <summary>The sentence with the words for "as target", and the next; or the one that says "choose" or "declare".</summary>
    [GeneratedRegex("(?<rest>以[^，。]*为对象[^。]*。[^。]*|(?:选|宣言)[^。]*)")]
    private static partial Regex Chinese();
}
