using Corvane3.Data;

namespace Corvane3.Duel.ArcanSharp;

public static partial class CardsManager
{
    private static GameData Data => DataFolder.Current.GameData;

    /// <summary>The query of the last search.</summary>
    [Contract] public static string nameInSearch => Data.Finder.SearchedName;

    /// <summary>Finds cards by words and by the search filter's list (see <see cref="CardFilterEntry"/>). The result holds stored records.</summary>
    public static List<Card> Search(string getName, IReadOnlyList<long>? filters, Banlist? banlist, string pack) =>
        Search(getName, filters, banlist, pack, _cards.Values);

    /// <summary>The same, among the cards of these codes.</summary>
    public static List<Card> Search(string getName, IReadOnlyList<long>? filters, Banlist? banlist, string pack, IEnumerable<int> sourceIds) =>
        Search(getName, filters, banlist, pack, sourceIds.Distinct().Select(GetCardRaw).OfType<Card>());

    public static List<Card> Search(string getName, IEnumerable<int> sourceIds) => Search(getName, null, null, "", sourceIds);

    /// <summary>Whether a text holds a word or fits a pattern, whatever case, width and kind of kana.</summary>
    [Contract] public static bool MatchText(string source, string keyword) => new SearchTerm(keyword).Matches(source);

    /// <summary>The cards that a player may declare under the rules engine's conditions.</summary>
    public static List<Card> AnnounceSearch(string announced, IReadOnlyList<int> searchCodes) =>
        Data.Finder.SearchDeclarable(announced, searchCodes, Data.Orders);

    /// <summary>Whether the rules engine's conditions allow this card to be declared.</summary>
    [Contract] public static bool IsDeclarable(Card card, IReadOnlyList<int> getsearchCode) => Declaration.Allows(card, getsearchCode);

    public static List<Card> RelatedSearch(int code) => Data.Related.Search(code);

    public static bool HasRelatedCards(int code) => Data.Related.Any(code);

    [Contract] public static Comparison<Card> GetSort(SortOrder sortOrder) => Data.Orders.Get(sortOrder);

    /// <inheritdoc cref="CardSorter.Sorted"/>
    public static List<Card> Sorted(IReadOnlyList<Card> cards, SortOrder sortOrder) => Data.Orders.Sorted(cards, sortOrder);

    /// <summary>The usual order: by kind, then the strongest first.</summary>
    public static Comparison<Card> ComparisonOfCard() => Data.Orders.Usual;

    /// <summary>Whether one of a card's up to four sets is the given one, or a part of it.</summary>
    public static bool IfSetCard(int setCodeToAnalyse, long setCodeFromCard)
    {
        const int SetBits = 0xFFF;
        var parts = setCodeToAnalyse & 0xF000;
        for (var rest = (ulong)setCodeFromCard; rest != 0; rest >>= 16)
        {
            if (((int)rest & SetBits) == (setCodeToAnalyse & SetBits) && ((int)rest & parts) == parts) return true;
        }
        return false;
    }

    private static List<Card> Search(string query, IReadOnlyList<long>? filters, Banlist? banlist, string pack, IEnumerable<Card> source) =>
        Data.Finder.Search(query, source, new CardFilter(filters, banlist, pack, Data.Traits));
}
