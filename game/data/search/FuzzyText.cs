using System.Buffers;
using Corvane3.Duel.ArcanSharp;

namespace Kestrel.Search;

/// <summary>Finds words in spite of typing errors.</summary>
public static class FuzzyText
{
    public const int MinLength = 4;

    private const int LongWord = 8;
    private const int MaxLetters = 64;

    /// <summary>Who types one of these means it.</summary>
    private static readonly SearchValues<char> LiteralBreakers = SearchValues.Create(@"\^$.|?*+()[]{}@");

    /// <summary>The words of a query in small letters. Null if it is too short for guesses or not plain text.</summary>
    public static List<string>? Prepare(string? term)
    {
        term = term?.Trim() ?? "";
        if (term.Length < MinLength || !CardsManager.IsAscii(term) || term.AsSpan().ContainsAny(LiteralBreakers)) return null;
        var words = new List<string>();
        var text = term.ToLowerInvariant().AsSpan();
        while (NextWord(ref text) is { Length: > 0 } word) words.Add(word.ToString());
        return words.Count > 0 ? words : null;
    }

    /// <summary>Whether each word is close to one of the text's.</summary>
    public static bool Matches(string? loweredText, IReadOnlyList<string>? termWords)
    {
        if (termWords == null || string.IsNullOrEmpty(loweredText)) return false;
        foreach (var word in termWords)
        {
            if (!AnyWordClose(loweredText, word)) return false;
        }
        return true;
    }

    private static bool AnyWordClose(ReadOnlySpan<char> text, string termWord)
    {
        var allowed = termWord.Length < LongWord ? 1 : 2;
        while (NextWord(ref text) is { Length: > 0 } word)
        {
            // A term also finds longer words that begin with it.
            if (word.Length > termWord.Length + allowed) word = word[..(termWord.Length + allowed)];
            if (EditDistanceAtMost(termWord, word, allowed)) return true;
        }
        return false;
    }

    /// <summary>Counts letters put in, left out or exchanged.</summary>
    internal static bool EditDistanceAtMost(ReadOnlySpan<char> a, ReadOnlySpan<char> b, int max)
    {
        if (a.Length < b.Length)
        {
            var longer = b;
            b = a;
            a = longer;
        }
        if (a.Length - b.Length > max) return false;

        var before = b.Length < MaxLetters ? stackalloc int[b.Length + 1] : new int[b.Length + 1];
        for (var j = 0; j <= b.Length; j++) before[j] = j;
        for (var i = 1; i <= a.Length; i++)
        {
            // Overwrites the row before from left to right; only the cell above the last one is still needed.
            var diagonal = before[0];
            var least = before[0] = i;
            for (var j = 1; j <= b.Length; j++)
            {
                var above = before[j];
                before[j] = Math.Min(Math.Min(above, before[j - 1]) + 1, diagonal + (a[i - 1] == b[j - 1] ? 0 : 1));
                diagonal = above;
                least = Math.Min(least, before[j]);
            }
            if (least > max) return false;
        }
        return before[b.Length] <= max;
    }

    /// <summary>Cuts the next run of letters and digits off the text; empty at its end.</summary>
    private static ReadOnlySpan<char> NextWord(ref ReadOnlySpan<char> text)
    {
        var start = 0;
        while (start < text.Length && !char.IsLetterOrDigit(text[start])) start++;
        var end = start;
        while (end < text.Length && char.IsLetterOrDigit(text[end])) end++;
        var word = text[start..end];
        text = text[end..];
        return word;
    }
}
