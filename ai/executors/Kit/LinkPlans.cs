using ArcanSharp.KelWrapper.Enums;
using static ArcanSharp.KelWrapper.Enums.CardLinkMarker;

namespace Auton.Game.AI.Decks;

/// <summary>Finds zones and materials for decks that plan their link summons by adding up ratings.</summary>
internal static class LinkPlans
{
    /// <summary>The zones where a link monster could go if they are free: the main zones that a link arrow points to, then both extra monster zones.</summary>
    public static IEnumerable<int> Zones(ClientField bot)
    {
        var mask = bot.GetMonstersInMainZone().Where(card => card.IsFaceup()).Aggregate(0, (zones, card) => zones | card.GetLinkedZones())
            | ZonesBelow(bot.MonsterZone[5]) | ZonesBelow(bot.MonsterZone[6]) << 2;
        return Enumerable.Range(0, 7).Where(zone => zone >= 5 || (mask & 1 << zone) != 0);
    }

    /// <summary>The number of materials that the card counts as in a link summon.</summary>
    public static int RatingOf(ClientCard card) => card.HasType(CardType.Link) ? card.LinkCount : 1;

    /// <summary>The first cards whose ratings reach the total; null if all of them are not enough.</summary>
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

    /// <summary>
    /// Materials for a link monster of rating 5: the enemy's strongest effect monster and at least three of the bot's candidates. Null if that is
    /// impossible.
    /// </summary>
    public static List<ClientCard>? WithEnemyMonster(ClientField enemy, List<ClientCard> own)
    {
        var victim = enemy.GetMonsters().Where(card => card.IsFaceup() && card.HasType(CardType.Effect)).MaxBy(card => card.Attack);
        if (victim == null || own.Count < 3) return null;
        var taken = victim.HasType(CardType.Link) && victim.LinkCount == 2 ? own[..3] : TakeUntil(own, 4);
        return taken == null ? null : [victim, .. taken];
    }

    /// <summary>A mask of the three main zones below an extra monster zone, from the left, to which its monster points.</summary>
    private static int ZonesBelow(ClientCard? card)
    {
        if (card == null || !card.IsFaceup() || !card.HasType(CardType.Link)) return 0;
        CardLinkMarker[] arrows = card.Controller == 0 ? [BottomLeft, Bottom, BottomRight] : [TopRight, Top, TopLeft];
        return Enumerable.Range(0, 3).Where(i => card.HasLinkMarker(arrows[i])).Sum(i => 1 << i);
    }
}
