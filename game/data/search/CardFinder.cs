using Corvane3.Duel.ArcanSharp;
using Kestrel.Search;

namespace Corvane3.Data;

/// <summary>Finds cards by what a player types. When nothing fits, typing errors are forgiven.</summary>
public sealed class CardFinder(CardStore cards)
{
    private const char IdeographicSpace = '\u3000';

    /// <summary>What was searched for last; the sort orders put a card of exactly this name first.</summary>
    public string SearchedName { get; private set; } = "";

    /// <summary>Whether the texts of cards are left out.</summary>
    public bool NameOnly { get; set; }

    /// <summary>The cards that hold every word of the query and pass the filter, without tokens.</summary>
    public List<Card> Search(string query, IEnumerable<Card> source, CardFilter filter)
    {
        SearchedName = query;
        var candidates = source.Where(card => !card.HasType(CardType.Token)).ToList();
        var terms = Terms(query);
        var found = candidates.FindAll(card => terms.TrueForAll(term => term.Matches(card, NameOnly)) && filter.Passes(card));
        if (found.Count > 0 || FuzzyText.Prepare(query) is not { } words) return found;
        return candidates.FindAll(card => FuzzyText.Matches(NameOf(card), words) && filter.Passes(card));
    }

    /// <summary>The cards that a player may declare in a duel, the exact name first.</summary>
    public List<Card> SearchDeclarable(string query, IReadOnlyList<int> program, CardSorter orders)
    {
        // Here the whole text is one name, blanks and all.
        var term = new SearchTerm(query);
        var found = Declarable(card => term.Empty || term.Matches(card.Name) || term.Matches(card.strSetName) || term.MatchesCode(card.Id));
        if (found.Count == 0 && FuzzyText.Prepare(query) is { } words) found = Declarable(card => FuzzyText.Matches(NameOf(card), words));

        SearchedName = query;
        var sorted = orders.Sorted(found, SortOrder.ByType);
        SearchedName = "";
        return sorted;

        List<Card> Declarable(Func<Card, bool> matches) =>
            [.. cards.Cards.Values.Where(card => matches(card) && (program.Count == 0 || Declaration.Allows(card, program)))];
    }

    private static List<SearchTerm> Terms(string query)
    {
        string[] words = [.. query.Split(' ', IdeographicSpace).Where(word => word != "")];
        var patterns = Math.Max(1, words.Count(SearchTerm.LooksLikePattern));
        return [.. words.Select(word => new SearchTerm(word, patterns))];
    }

    private static string NameOf(Card card)
    {
        card.EnsureSearchCache();
        return card.SearchName;
    }
}
