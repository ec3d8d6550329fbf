namespace Auton.Game.AI.Decks;

/// <summary>Orders, filters and builds the lists of cards and codes that executors answer with.</summary>
internal static class CardLists
{
    public static List<ClientCard> WeakestFirst(IEnumerable<ClientCard> cards) => [.. cards.OrderBy(card => card.Attack)];

    public static List<ClientCard> StrongestFirst(IEnumerable<ClientCard> cards) => [.. cards.OrderByDescending(card => card.Attack)];

    /// <summary>By attack, or by defense where the monster defends.</summary>
    public static List<ClientCard> LowestPowerFirst(IEnumerable<ClientCard> cards) => [.. cards.OrderBy(card => card.GetDefensePower())];

    /// <summary>In random order.</summary>
    public static List<T> ShuffleList<T>(IEnumerable<T> items) => Shuffles.BySwaps(items.ToList());

    /// <summary>The first card with the first of these codes that any card has.</summary>
    public static ClientCard? FirstOf(IEnumerable<ClientCard> cards, params int[] codes) =>
        codes.Select(code => cards.FirstOrDefault(card => card.IsCode(code))).FirstOrDefault(card => card != null);

    /// <summary>The cards with these codes, in the order of the codes and the weakest first; with <paramref name="uniqueId"/> one for each code.</summary>
    public static List<ClientCard> CardsIdToClientCards(IEnumerable<int> codes, IEnumerable<ClientCard> cards, bool uniqueId = false) =>
        [.. codes.SelectMany(code => WeakestFirst(cards.Where(card => card.IsCode(code))).Take(uniqueId ? 1 : int.MaxValue)).Distinct()];

    /// <summary>For collection expressions: the codes if the condition holds, and none otherwise.</summary>
    public static int[] If(bool condition, params int[] codes) => condition ? codes : [];
}
