namespace Kestrel.Bot;

/// <summary>A monster that takes a tribute, and defends no better than those that are there, or would fall as they do before it has done anything.</summary>
internal sealed class WeakerWall : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var (card, threat) = (move.Card, BoardEvaluator.BestEnemyReach(now.Enemy));
        var text = now.Texts.Of(card.Data);
        if (Outlook.EstimateMaterials(card) > 0 || !text.ArrivesByTribute || threat <= card.Atk()) return null;
        if (now.Bot.GetMonsters().TrueForAll(own => own.Defense >= card.Def())) return "would defend no better";
        var acts = now.ActsWhenSummoned(card) || (!text.ArrivesTired && now.HasAttack(card));
        return threat > card.Def() && !acts ? "would fall as well" : null;
    }
}
