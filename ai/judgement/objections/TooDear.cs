using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>Life points that are needed, unless what they buy wins the duel. Each reserve lasts for about one attack.</summary>
internal sealed class TooDear(int reserve) : Objection
{
    public const int UsualReserve = 2000;

    public override string? To(Move move, Outlook now)
    {
        var text = now.Texts.Of(move.Card.Data);
        var isFree = now.IsOnlyLaid(move.Card) || (move.IsEquipping && move.Card.Location != CardLocation.Grave);
        return now.IsOwnTurn && !isFree && text.LifeCost is > 0 and var price && now.Bot.LifePoints - price < reserve
            && text.FixedDamage < now.Enemy.LifePoints
            ? "too few life points to pay with" : null;
    }
}
