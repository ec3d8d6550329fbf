using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>Orders lists of cards. A card whose name is exactly what was searched for comes first.</summary>
public sealed class CardSorter
{
    private const int KindBits = (int)(CardType.Monster | CardType.Spell | CardType.Trap);
    private const int FrameBits =
        (int)(CardType.Normal | CardType.Effect | CardType.Fusion | CardType.Ritual | CardType.Synchro | CardType.Xyz | CardType.Pendulum | CardType.Link);

    private readonly Dictionary<SortOrder, Func<Card, long>[]> orders;

    public CardSorter(Func<string> searchedName, CardTraits traits)
    {
        long Name(Card card) => ChineseNames.AreSame(card.Name, searchedName()) ? 0 : 1;
        long Rarity(Card card) => (long)traits.Rarity(card.Id);
        static long Credit(Card card) => card.GetCredit();
        static long Kind(Card card) => card.Type & KindBits;
        static long Frame(Card card) => card.Type & FrameBits;
        static long Level(Card card) => card.Level;
        static long Attack(Card card) => card.Attack;
        static long Defence(Card card) => card.Defense;
        static Func<Card, long> Down(Func<Card, long> key) => card => -key(card);

        orders = new()
        {
            [SortOrder.ByType] = By(Name, Kind, Frame, Down(Level), Down(Attack)),
            [SortOrder.ByTypeReverse] = By(Name, Kind, Down(Frame), Down(Level), Down(Attack)),
            [SortOrder.ByLevelUp] = By(Name, Kind, Level, Frame, Attack),
            [SortOrder.ByLevelDown] = By(Name, Kind, Down(Level), Frame, Down(Attack)),
            [SortOrder.ByAttackUp] = By(Name, Kind, Attack, Frame, Level),
            [SortOrder.ByAttackDown] = By(Name, Kind, Down(Attack), Frame, Down(Level)),
            [SortOrder.ByDefenceUp] = By(Name, Kind, Defence, Frame, Level),
            [SortOrder.ByDefenceDown] = By(Name, Kind, Down(Defence), Frame, Down(Level)),
            [SortOrder.ByRarityUp] = By(Name, Rarity, Kind, Frame, Down(Level), Down(Attack)),
            [SortOrder.ByRarityDown] = By(Name, Down(Rarity), Kind, Frame, Down(Level), Down(Attack)),
            [SortOrder.ByCreditUp] = By(Credit, Name, Kind, Frame, Down(Level), Down(Attack)),
            [SortOrder.ByCreditDown] = By(Down(Credit), Name, Kind, Frame, Down(Level), Down(Attack)),
        };
    }

    /// <summary>The order by type where nothing was searched for, as in a deck or among the cards of an effect.</summary>
    public Comparison<Card> Usual => Compare(orders[SortOrder.ByType][1..]);

    public Comparison<Card> Get(SortOrder order) => Compare(KeysOf(order));

    /// <summary>The order of <see cref="Get"/>, but much faster on long lists: each key of a card is read only once.</summary>
    public List<Card> Sorted(IReadOnlyList<Card> cards, SortOrder order)
    {
        var keys = KeysOf(order);
        var width = keys.Length;
        var values = new long[cards.Count * width];
        for (var i = 0; i < values.Length; i++) values[i] = keys[i % width](cards[i / width]);
        List<int> rows = [.. Enumerable.Range(0, cards.Count)];
        rows.Sort((first, second) =>
        {
            var same = values.AsSpan(first * width, width).CommonPrefixLength(values.AsSpan(second * width, width));
            return same == width ? 0 : values[first * width + same].CompareTo(values[second * width + same]);
        });
        return rows.ConvertAll(row => cards[row]);
    }

    /// <summary>The first key that differs decides.</summary>
    private static Comparison<Card> Compare(Func<Card, long>[] keys) => (first, second) =>
    {
        foreach (var key in keys)
        {
            var difference = key(first).CompareTo(key(second));
            if (difference != 0) return difference;
        }
        return 0;
    };

    /// <summary>An unknown order is taken for the first.</summary>
    private Func<Card, long>[] KeysOf(SortOrder order) => orders.GetValueOrDefault(order, orders[SortOrder.ByType]);

    /// <summary>The last keys are the same for every order, and end with the code.</summary>
    private static Func<Card, long>[] By(params Func<Card, long>[] keys) =>
        [.. keys, card => card.Attribute, card => card.Race, card => card.Category, card => card.Id];
}
