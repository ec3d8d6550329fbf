namespace Kestrel.Bot;

/// <summary>Life points that are needed. Each reserve lasts for about one attack.</summary>
internal sealed class TooDear(int reserve) : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.IsOwnTurn && now.Texts.Of(move.Card.Data).LifeCost is > 0 and var price && now.Bot.LifePoints - price < reserve
        && !move.IsEquipping && !now.IsOnlyLaid(move.Card)
            ? "too few life points to pay with" : null;
}
