using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>One player's half of the table.</summary>
internal sealed class Side
{
    public const int MainZones = 5;
    public const int FieldZone = 5;

    public Card?[] Monsters { get; } = new Card?[7];

    public Card?[] Spells { get; } = new Card?[8];

    /// <summary>The last card is the top one.</summary>
    public List<Card> Deck { get; private set; } = new(60);

    public List<Card> Hand { get; private set; } = new(10);

    public List<Card> Grave { get; } = new(60);

    public List<Card> Banished { get; } = [];

    public List<Card> Extra { get; private set; } = new(15);

    public int LifePoints { get; set; } = 8000;

    public int StartHand { get; set; } = 5;

    public int DrawCount { get; set; } = 1;

    public int NormalSummons { get; set; }

    /// <summary>Zones that effects keep empty, as bits of this side.</summary>
    public int ClosedZones { get; set; }

    /// <summary>True if the player had to draw from an empty deck.</summary>
    public bool IsDeckedOut { get; set; }

    public Partner? Partner { get; set; }

    /// <summary>Which player of a team has the turns and piles now: 0 or 1.</summary>
    public int Seat { get; private set; }

    public List<Card> Pile(CardLocation location) => location switch
    {
        CardLocation.Deck => Deck,
        CardLocation.Hand => Hand,
        CardLocation.Grave => Grave,
        CardLocation.Removed => Banished,
        CardLocation.Extra => Extra,
        _ => throw new ArgumentException($"{location} is no pile."),
    };

    public static bool IsPile(CardLocation location) =>
        location is CardLocation.Deck or CardLocation.Hand or CardLocation.Grave or CardLocation.Removed or CardLocation.Extra;

    public Card?[] Zones(CardLocation location) => location == CardLocation.MonsterZone ? Monsters : Spells;

    /// <summary>Exchanges the piles with the partner's: those come to the table, the player's own wait for the next time.</summary>
    public void Swap(Partner partner)
    {
        (Deck, partner.Deck) = (partner.Deck, Deck);
        (Hand, partner.Hand) = (partner.Hand, Hand);
        (Extra, partner.Extra) = (partner.Extra, Extra);
        Seat = 1 - Seat;
    }
}
