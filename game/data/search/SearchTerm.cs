using System.Buffers;
using System.Diagnostics;
using System.Text.RegularExpressions;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>
/// One word of a query. It may be a pattern, a card's code or, behind "@", the name of a set. A Chinese one is compared without blanks and middle dots.
/// </summary>
public sealed class SearchTerm
{
    private const char SetSign = '@';
    private static readonly SearchValues<char> RegexMetaChars = SearchValues.Create(@"\^$.|?*+()[]{}");

    /// <summary>Counted repeats, repeated groups, and options. With them a short pattern may never end, whatever the time limit.</summary>
    private static readonly SearchValues<string> Endless = SearchValues.Create(["{", ")*", ")+", "(?"], StringComparison.Ordinal);

    /// <summary>In letters, for all patterns of a query together. A single step of a pattern twice as long can take a second.</summary>
    private const int LongestPattern = 100;

    /// <summary>In letters; what follows only counts in a pattern. Comparing a long run of some marks with every card takes minutes.</summary>
    private const int LongestText = 60;

    /// <summary>
    /// For all texts and patterns of a query together. No text has a shorter limit of its own: the first takes very long on a slow or busy computer.
    /// </summary>
    private static readonly TimeSpan PatternLimit = TimeSpan.FromSeconds(2);

    private readonly string wanted;
    private readonly string? folded;
    private readonly bool isChinese;
    private readonly bool isAscii;
    private Regex? pattern;
    private TimeSpan timeLeft;

    /// <param name="patterns">The number of words in the query that look like patterns, but at least 1.</param>
    public SearchTerm(string text, int patterns = 1)
    {
        SetOnly = text.StartsWith(SetSign);
        Raw = SetOnly ? text[1..] : text;
        isChinese = Language.HasChinese(Raw);
        wanted = Comparable(Raw.Length > LongestText ? Raw[..LongestText] : Raw);
        folded = TextFolding.Fold(wanted);
        isAscii = CardsManager.IsAscii(Raw);
        pattern = Raw.Length <= LongestPattern / patterns && LooksLikePattern(Raw) ? Pattern(Raw) : null;
        timeLeft = PatternLimit / patterns;
    }

    public string Raw { get; }

    public bool SetOnly { get; }

    public bool Empty => Raw == "";

    public static bool LooksLikePattern(string word) => word.AsSpan().ContainsAny(RegexMetaChars);

    /// <summary>Whether the name, the set names or the code fits; the card's text too, unless only names count.</summary>
    public bool Matches(Card card, bool nameOnly)
    {
        card.EnsureSearchCache();
        if (SetOnly) return Matches(card.strSetName, card.FoldedSet);
        return Empty
            || Matches(card.Name, card.FoldedName)
            || !nameOnly && Matches(card.Desc, card.FoldedDesc)
            || Matches(card.strSetName, card.FoldedSet)
            || MatchesCode(card.Id);
    }

    public bool Matches(string? source) =>
        !string.IsNullOrEmpty(source) && !Empty && (MatchesPattern(source) || TextFolding.Contains(Comparable(source), wanted));

    /// <summary>Whether the term is exactly this code, in digits of any width, with or without the zeros that cards print before it.</summary>
    public bool MatchesCode(int code)
    {
        if (Empty || isAscii && !Raw.All(char.IsAsciiDigit)) return false;
        var digits = code.ToString(System.Globalization.CultureInfo.InvariantCulture);
        var number = wanted.TrimStart('0', '０');
        return isAscii ? digits == number : TextFolding.AreEqual(digits, number);
    }

    private bool Matches(string? source, string? foldedSource)
    {
        if (folded == null || foldedSource == null) return Matches(source);
        return !Empty && source is { Length: > 0 } && (Comparable(foldedSource).Contains(folded, StringComparison.Ordinal) || MatchesPattern(source));
    }

    private string Comparable(string text) => isChinese ? ChineseNames.Join(text) : text;

    private bool MatchesPattern(string source)
    {
        if (pattern is null) return false;
        var start = Stopwatch.GetTimestamp();
        try { return pattern.IsMatch(source); }
        catch (RegexMatchTimeoutException)
        {
            // It would take as long for every other card.
            timeLeft = TimeSpan.Zero;
            return false;
        }
        finally
        {
            timeLeft -= Stopwatch.GetElapsedTime(start);
            if (timeLeft < TimeSpan.Zero) pattern = null;
        }
    }

    /// <summary>Null for what is searched as plain text only. Without backtracking, since that can go on for ever.</summary>
    private static Regex? Pattern(string text)
    {
        if (text.AsSpan().ContainsAny(Endless)) return null;
        try { return new Regex(text, RegexOptions.IgnoreCase | RegexOptions.CultureInvariant | RegexOptions.NonBacktracking, PatternLimit); }
        catch (Exception mistake) when (mistake is ArgumentException or NotSupportedException) { return null; }
    }
}
