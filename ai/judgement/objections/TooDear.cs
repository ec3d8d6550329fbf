using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>Life points that are needed, unless what they buy wins the duel. Each reserve lasts for about one attack.</summary>
internal sealed class TooDear(int reserve) : Objection
{
    public const int UsualReserve = 2000;

    public override string? To(Move move, Outlook now)
    {
        var text = now.EffectOf(move);
        var isFree = move.IsEquipping && move.Card.Location != CardLocation.Grave;
        if (isFree || text.LifeCost is not (> 0 and var price) || text.FixedDamage >= now.Enemy.LifePoints) return null;
        var keepsReserve = !now.IsOwnTurn || now.Bot.LifePoints - price >= reserve;
        return keepsReserve && now.CanSpare(price, CountStopped(move, text, now)) ? null : "too few life points to pay with";
    }

    /// <summary>The attackers that the effect may stop. A spell or trap that is paid for to stay on the field stops nobody yet.</summary>
    private static int CountStopped(Move move, CardText text, Outlook now) =>
        text.EndsUpOnField && !move.Card.Is(CardType.Monster) ? 0 : text.HitsBothSides ? now.Enemy.GetMonsterCount() : 1;
}
