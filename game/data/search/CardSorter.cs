using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>Orders lists of cards. A card whose name is exactly what was searched for comes first.</summary>
public sealed class CardSorter
{
    private const int KindBits = (int)(CardType.Monster | CardType.Spell | CardType.Trap);
    private const int FrameBits =
        (int)(CardType.Normal | CardType.Effect | CardType.Fusion | CardType.Ritual | CardType.Synchro | CardType.Xyz | CardType.Pendulum | CardType.Link);

    private readonly Dictionary<SortOrder, Comparison<Card>> comparisons;

    public CardSorter(Func<string> searchedName, CardTraits traits)
    {
        long Name(Card card) => card.Name == searchedName() ? 0 : 1;
        long Rarity(Card card) => (long)traits.Rarity(card.Id);
        static long Credit(Card card) => card.GetCredit();
        static long Kind(Card card) => card.Type & KindBits;
        static long Frame(Card card) => card.Type & FrameBits;
        static long Level(Card card) => card.Level;
        static long Attack(Card card) => card.Attack;
        static long Defence(Card card) => card.Defense;
        static Func<Card, long> Down(Func<Card, long> key) => card => -key(card);

        comparisons = new()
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

    /// <summary>An unknown order is taken for the first.</summary>
    public Comparison<Card> Get(SortOrder order) => comparisons.GetValueOrDefault(order, comparisons[SortOrder.ByType]);

    /// <summary>The first key that differs decides; what is left is the same for every order, and ends with the code.</summary>
    private static Comparison<Card> By(params Func<Card, long>[] keys)
    {
        Func<Card, long>[] all = [.. keys, card => card.Attribute, card => card.Race, card => card.Category, card => card.Id];
        return (first, second) =>
        {
            foreach (var key in all)
            {
                var difference = key(first).CompareTo(key(second));
                if (difference != 0) return difference;
            }
            return 0;
        };
    }
}
