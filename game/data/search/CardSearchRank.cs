using Corvane3;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;

namespace Kestrel.Services;

/// <summary>Puts the cards first whose names fit a query best.</summary>
public static class CardSearchRank
{
    private static readonly char[] Separators = [' ', '\u3000'];

    /// <summary>Orders cards by <see cref="Tier"/>, and those of one tier by the given order.</summary>
    public static void Sort(List<Card>? cards, string? query, Comparison<Card> inner)
    {
        if (cards == null || cards.Count < 2) return;
        cards.Sort(inner);
        List<Card> ranked = [.. Ranked(cards, query)];
        cards.Clear();
        cards.AddRange(ranked);
    }

    /// <summary>Sorts cards by <see cref="Tier"/>; those of one tier keep their order.</summary>
    public static IEnumerable<Card> Ranked(IEnumerable<Card> cards, string? query)
    {
        var terms = Terms(query);
        var phrase = string.Join(' ', terms);
        return terms.Length == 0 ? cards : cards.GroupBy(card => Tier(card, phrase, terms)).OrderBy(tier => tier.Key).SelectMany(tier => tier);
    }

    /// <summary>The query's words in small letters, without those that ask for sets.</summary>
    public static string[] Terms(string? query) =>
        [.. (query ?? "").Split(Separators, StringSplitOptions.RemoveEmptyEntries)
            .Where(term => !string.IsNullOrWhiteSpace(term) && !term.StartsWith('@')).Select(term => term.ToLowerInvariant())];

    /// <summary>Returns 0 if the name is the phrase, up to 5 if it has none of the words.</summary>
    public static int Tier(Card? card, string phrase, string[] terms)
    {
        card?.EnsureSearchCache();
        if (card?.SearchName is not { Length: > 0 } name) return 5;
        if (Language.HasChinese(phrase)) (name, phrase) = (ChineseNames.Join(name), ChineseNames.Join(phrase));
        if (name == phrase) return 0;
        var at = name.IndexOf(phrase, StringComparison.Ordinal);
        if (at >= 0) return at == 0 ? 1 : 2;
        var held = terms.Count(term => name.Contains(term, StringComparison.Ordinal));
        return held == terms.Length ? 3 : held > 0 ? 4 : 5;
    }
}
