namespace Auton.Game.AI.Decks;

/// <summary>Sorts, filters and builds the lists of cards and codes that executors answer with.</summary>
internal static class CardLists
{
    public static List<ClientCard> WeakestFirst(IEnumerable<ClientCard> cards) => [.. cards.OrderBy(card => card.Attack)];

    public static List<ClientCard> StrongestFirst(IEnumerable<ClientCard> cards) => [.. cards.OrderByDescending(card => card.Attack)];

    /// <summary>Sorts cards by the power that counts when they are attacked: defense for monsters that defend, else attack.</summary>
    public static List<ClientCard> LowestPowerFirst(IEnumerable<ClientCard> cards) => [.. cards.OrderBy(card => card.GetDefensePower())];

    /// <summary>Returns the items in random order.</summary>
    public static List<T> ShuffleList<T>(IEnumerable<T> items) => Shuffles.BySwaps(items.ToList());

    /// <summary>The first card with the first of these codes that any card has, or null.</summary>
    public static ClientCard? FirstOf(IEnumerable<ClientCard> cards, params int[] codes) =>
        codes.Select(code => cards.FirstOrDefault(card => card.IsCode(code))).FirstOrDefault(card => card != null);

    /// <summary>The cards with these codes, the weakest first for each code. With <paramref name="uniqueId"/>, only one card for each code.</summary>
    public static List<ClientCard> CardsIdToClientCards(IEnumerable<int> codes, IEnumerable<ClientCard> cards, bool uniqueId = false) =>
        [.. codes.SelectMany(code => WeakestFirst(cards.Where(card => card.IsCode(code))).Take(uniqueId ? 1 : int.MaxValue)).Distinct()];

    /// <summary>Returns the codes if the condition is true, else an empty array. Meant for collection expressions.</summary>
    public static int[] If(bool condition, params int[] codes) => condition ? codes : [];
}
