using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// Zones as bits, seen by one player: their monster zones from bit 0 (5 and 6 are the extra ones), their spell zones from
/// bit 8 (13 is the field zone), the other player's 16 higher.
/// </summary>
internal static class Zones
{
    public const int MainMonsters = 0x1F;
    public const int ExtraMonsters = 0x60;
    public const int MainSpells = 0x1F00;
    public const int Field = 0x2000;

    /// <summary>Everything that a player can point at, on both sides.</summary>
    public const int All = BothRows | BothRows << OtherSide;

    public const int OtherSide = 16;
    public const int SpellRow = 8;

    private const int BothRows = MainMonsters | ExtraMonsters | MainSpells | Field;

    public static int BitOf(int viewer, ShortPlace place)
    {
        var isMonsterZone = place.Location == CardLocation.MonsterZone;
        if (place.Controller > 1 || (!isMonsterZone && place.Location != CardLocation.SpellZone)) return 0;
        if (place.Sequence >= (isMonsterZone ? 7 : 6)) return 0;
        return 1 << (place.Sequence + (isMonsterZone ? 0 : SpellRow) + (place.Controller == viewer ? 0 : OtherSide));
    }

    /// <summary>The place of the lowest bit.</summary>
    public static ShortPlace PlaceOf(int viewer, int zones)
    {
        var bit = int.TrailingZeroCount(zones);
        var row = bit % OtherSide;
        var location = row < SpellRow ? CardLocation.MonsterZone : CardLocation.SpellZone;
        return new ShortPlace(bit < OtherSide ? viewer : 1 - viewer, location, row % SpellRow);
    }

    /// <summary>0 to 4 from the viewer's left; -1 off the field and in the field zone. The extra zones lie in columns 1 and 3.</summary>
    public static int ColumnOf(Card card, int viewer)
    {
        if (!card.IsOnField || (card.Location == CardLocation.SpellZone && card.Sequence >= Side.MainZones)) return -1;
        var column = card.Sequence switch { 5 => 1, 6 => 3, var main => main };
        return card.Controller == viewer ? column : 4 - column;
    }

    /// <summary>Cards that are about to leave count as gone.</summary>
    public static int FreeMainMonsters(Side side, CardGroup? leaving = null) => FreeMain(side.Monsters, leaving) & ~side.ClosedZones;

    public static int FreeMainSpells(Side side) => FreeMain(side.Spells) << SpellRow & ~side.ClosedZones;

    /// <summary>Returns the free extra zones. The two are shared: one player's left is the other's right. No player may have cards in both.</summary>
    public static int FreeExtraMonsters(Side own, Side other, CardGroup? leaving = null)
    {
        if (IsTaken(own.Monsters[5], leaving) || IsTaken(own.Monsters[6], leaving)) return 0;
        return (IsTaken(other.Monsters[6], leaving) ? 0 : 0x20) | (IsTaken(other.Monsters[5], leaving) ? 0 : 0x40);
    }

    /// <summary>The zones of this player that link arrows of either side point at.</summary>
    public static int Linked(Table table, int player, CardGroup? leaving = null)
    {
        var zones = 0;
        foreach (var card in table[player].Monsters)
            if (IsTaken(card, leaving)) zones |= PointedAt(card) & MainMonsters;
        foreach (var card in table[1 - player].Monsters)
            if (IsTaken(card, leaving)) zones |= PointedAt(card) >> OtherSide & MainMonsters;
        return zones;
    }

    /// <summary>The monster zones a link monster points at, as its controller sees them.</summary>
    public static int PointedAt(Card? card)
    {
        if (card is null || card.IsFaceDown || !card.Printed.Is(CardType.Link) || card.Has(CardStatus.IsBeingSummoned)) return 0;
        var arrows = card.Printed.LinkMarker;
        if (card.Sequence < Side.MainZones)
        {
            var beside = (Has(CardLinkMarker.Left) ? 1 << card.Sequence >> 1 : 0) | (Has(CardLinkMarker.Right) ? 1 << card.Sequence << 1 : 0);
            return (beside & MainMonsters) | Above(CardLinkMarker.TopLeft, card.Sequence - 1) | Above(CardLinkMarker.Top, card.Sequence)
                | Above(CardLinkMarker.TopRight, card.Sequence + 1);
        }

        var below = card.Sequence == 5 ? 1 : 3;
        var facing = OtherSide + 4 - below;
        return Bit(CardLinkMarker.BottomLeft, below - 1) | Bit(CardLinkMarker.Bottom, below) | Bit(CardLinkMarker.BottomRight, below + 1)
            | Bit(CardLinkMarker.TopLeft, facing + 1) | Bit(CardLinkMarker.Top, facing) | Bit(CardLinkMarker.TopRight, facing - 1);

        bool Has(CardLinkMarker arrow) => (arrows & arrow) != 0;
        int Bit(CardLinkMarker arrow, int zone) => Has(arrow) ? 1 << zone : 0;

        // An extra zone has a number on either side: one player's left is the other's right.
        int Above(CardLinkMarker arrow, int column) => column switch
        {
            1 => Bit(arrow, 5) | Bit(arrow, OtherSide + 6),
            3 => Bit(arrow, 6) | Bit(arrow, OtherSide + 5),
            _ => 0,
        };
    }

    private static int FreeMain(Card?[] zones, CardGroup? leaving = null)
    {
        var free = 0;
        for (var i = 0; i < Side.MainZones; i++)
            if (!IsTaken(zones[i], leaving)) free |= 1 << i;
        return free;
    }

    private static bool IsTaken(Card? zone, CardGroup? leaving) => zone is not null && leaving?.Contains(zone) != true;
}
