namespace Kestrel.Bot;

/// <summary>Life points that are needed, unless what they buy wins the duel. Each reserve lasts for about one attack.</summary>
internal sealed class TooDear(int reserve) : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var text = now.Texts.Of(move.Card.Data);
        return now.IsOwnTurn && text.LifeCost is > 0 and var price && now.Bot.LifePoints - price < reserve && text.FixedDamage < now.Enemy.LifePoints
            && !move.IsEquipping && !now.IsOnlyLaid(move.Card)
            ? "too few life points to pay with" : null;
    }
}
