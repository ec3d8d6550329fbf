using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>
/// Many life points against a card that would do less harm than they are worth, or while the opponent's other monsters could take the rest this turn.
/// </summary>
internal sealed class DearNegation : Objection
{
    private const int Dear = 1000;

    public override string? To(Move move, Outlook now)
    {
        var price = move.Text.NegationPrice(now.Bot.LifePoints);
        if (price < Dear) return null;
        if (!now.CanSpare(price, stopped: 0)) return "would leave too few life points";
        var summoned = now.Duel.SummoningCards;
        var isWasted = now.LastLink is { } link ? now.EnemyLink && IsSmall(link, price, now)
            : summoned.Count > 0 && !now.EnemyHasLethal() && summoned.TrueForAll(monster => IsWeak(monster, price, now));
        return isWasted ? "not worth the life points" : null;
    }

    private static bool IsSmall(ClientCard used, int price, Outlook now) =>
        used.Data is { BringsLittle: true } data && (!data.DoesDamage || now.Texts.Of(data).FixedDamage is > 0 and var damage && damage <= price);

    private static bool IsWeak(ClientCard monster, int price, Outlook now) =>
        monster.Attack < price && monster.KnownLevel() <= 4 && !monster.IsExtraCard() && !monster.IsFloodgate() && !monster.IsMonsterDangerous()
        && !now.Texts.Of(monster.Data).IsFlipTrigger && !now.Texts.ActsWhenSummoned(monster.Data, now.Enemy, now.Bot);
}
