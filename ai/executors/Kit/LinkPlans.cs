using ArcanSharp.KelWrapper.Enums;
using static ArcanSharp.KelWrapper.Enums.CardLinkMarker;

namespace Auton.Game.AI.Decks;

/// <summary>Zones and material for decks that plan their link summons by adding up ratings.</summary>
internal static class LinkPlans
{
    /// <summary>Where a link monster could go, if the zone is free: the main zones that an arrow points to, then both extra zones.</summary>
    public static IEnumerable<int> Zones(ClientField bot)
    {
        var mask = bot.GetMonstersInMainZone().Where(card => card.IsFaceup()).Aggregate(0, (zones, card) => zones | card.GetLinkedZones())
            | ZonesBelow(bot.MonsterZone[5]) | ZonesBelow(bot.MonsterZone[6]) << 2;
        return Enumerable.Range(0, 7).Where(zone => zone >= 5 || (mask & 1 << zone) != 0);
    }

    /// <summary>What the card counts for as link material.</summary>
    public static int RatingOf(ClientCard card) => card.HasType(CardType.Link) ? card.LinkCount : 1;

    /// <summary>The first cards whose ratings reach the total, or null if all of them do not.</summary>
    public static List<ClientCard>? TakeUntil(IEnumerable<ClientCard> cards, int total)
    {
        List<ClientCard> taken = [];
        foreach (var card in cards)
        {
            taken.Add(card);
            total -= RatingOf(card);
            if (total <= 0) return taken;
        }
        return null;
    }

    /// <summary>Material for a rating of 5: the enemy's strongest effect monster, then at least three of the bot's candidates. May be null.</summary>
    public static List<ClientCard>? WithEnemyMonster(ClientField enemy, List<ClientCard> own)
    {
        var victim = enemy.GetMonsters().Where(card => card.IsFaceup() && card.HasType(CardType.Effect)).MaxBy(card => card.Attack);
        if (victim == null || own.Count < 3) return null;
        var taken = victim.HasType(CardType.Link) && victim.LinkCount == 2 ? own[..3] : TakeUntil(own, 4);
        return taken == null ? null : [victim, .. taken];
    }

    /// <summary>The three main zones below an extra zone, from the left, as far as its monster points to them.</summary>
    private static int ZonesBelow(ClientCard? card)
    {
        if (card == null || !card.IsFaceup() || !card.HasType(CardType.Link)) return 0;
        CardLinkMarker[] arrows = card.Controller == 0 ? [BottomLeft, Bottom, BottomRight] : [TopRight, Top, TopLeft];
        return Enumerable.Range(0, 3).Where(i => card.HasLinkMarker(arrows[i])).Sum(i => 1 << i);
    }
}
