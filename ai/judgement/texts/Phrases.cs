using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Auton.Game.AI;

/// <summary>Looks for phrases and patterns in a text. A pattern stands where it is used: each card's text is read only once.</summary>
internal static class Phrases
{
    private static readonly ConcurrentDictionary<string, Regex> Patterns = [];

    extension(string text)
    {
        /// <summary>True if one of the phrases stands in the text, in small letters or capitals.</summary>
        public bool Says(params ReadOnlySpan<string> phrases)
        {
            foreach (var phrase in phrases)
                if (text.Contains(phrase, StringComparison.OrdinalIgnoreCase)) return true;
            return false;
        }

        public bool Fits(string pattern) => Of(pattern).IsMatch(text);

        /// <summary>Seats on several threads share what is found, and a match would only work out its groups when the first of them asks.</summary>
        public Match Find(string pattern) => Match.Synchronized(Of(pattern).Match(text));

        public IReadOnlyList<Match> FindAll(string pattern) => Of(pattern).Matches(text);

        /// <summary>What the first group of the pattern finds, or "".</summary>
        public string WordsAt(string pattern) => Of(pattern).Match(text).Groups[1].Value;

        /// <summary>The number that the first group of the pattern finds, or 0.</summary>
        public int NumberAt(string pattern) => Of(pattern).Match(text).Groups[1].Number ?? 0;

        public string Without(string pattern) => Of(pattern).Replace(text, "");
    }

    extension(Group digits)
    {
        /// <summary>Null also for a number that no rule could count to.</summary>
        public int? Number => int.TryParse(digits.ValueSpan, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;
    }

    private static Regex Of(string pattern) => Patterns.GetOrAdd(pattern, static found => new(found, RegexOptions.CultureInvariant));
}
