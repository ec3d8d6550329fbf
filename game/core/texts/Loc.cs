using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Corvane3;

/// <summary>
/// Says texts in the player's language. Code writes them in English; "translation.conf" in content/ has the Chinese of each.
/// Where one English text has two Chinese ones, "@ui" at its end tells them apart; it is never shown.
/// </summary>
public static partial class Loc
{
    /// <summary>Puts the first value in the place of each "[?]", or of "{0}", the second in that of "{1}".</summary>
    public static string Text(string english, params ReadOnlySpan<object?> values) => Fill(DataFolder.Current.Texts.FromEnglish(english), values);

    /// <summary>The text in the language of the cards, or another of <see cref="TextTables"/>.</summary>
    public static string TextIn(int type, string english) => DataFolder.Current.Texts.FromEnglish(english, type);

    /// <summary>A deck, a group or "group/deck" as players read it. What they named keeps its name.</summary>
    public static string DeckTitle(string path) => DataFolder.Current.Texts.DeckTitle(path);

    /// <summary>A pack, a banlist or a sandbox board as players read it. What the game did not bring keeps its name.</summary>
    public static string NameTitle(string name) => DataFolder.Current.Texts.NameTitle(name);

    /// <summary>Translates a key, for callers with a Chinese source text. Chinese players never get the fallback.</summary>
    public static string TrF(string key, string fallback)
    {
        var text = InterString.Get(key);
        return Language.UseChinese() || text != TextTables.Expand(key) ? text : fallback;
    }

    /// <summary>Puts the last text in the place of each "[?]".</summary>
    [Contract] public static string TrF(string key, string fallback, string arg) => TrF(key, fallback).Replace("[?]", arg);

    private static string Fill(string text, ReadOnlySpan<object?> values)
    {
        if (values.IsEmpty) return text;
        var filled = new StringBuilder();
        var end = 0;
        foreach (var place in Place().EnumerateMatches(text))
        {
            var index = text[place.Index] == '[' ? 0 : text[place.Index + 1] - '0';
            filled.Append(text, end, place.Index - end).Append(CultureInfo.InvariantCulture, $"{values[index]}");
            end = place.Index + place.Length;
        }
        return filled.Append(text, end, text.Length - end).ToString();
    }

    [GeneratedRegex(@"\[\?\]|\{[0-9]\}")]
    private static partial Regex Place();
}
