namespace Kestrel.Bot;

/// <summary>A monster that takes a tribute, and defends no better than those that are there.</summary>
internal sealed class WeakerWall : Objection
{
    public override string? To(Move move, Outlook now) =>
        Outlook.EstimateMaterials(move.Card) == 0 && now.Texts.Of(move.Card.Data).ArrivesByTribute
        && BoardEvaluator.BestEnemyReach(now.Enemy) > move.Card.Atk() && now.Bot.GetMonsters().TrueForAll(own => own.Defense >= move.Card.Def())
            ? "would defend no better" : null;
}
