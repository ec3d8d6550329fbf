namespace Kestrel.Bot;

/// <summary>An attack that loses more than it gains.</summary>
internal sealed class LosingAttack : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (move is not { Target: { } target, Attack: { } plan } || now.Rules.battle.attackInto.Contains(target.Id)) return null;
        var outcome = plan.Outcome;
        var floor = outcome.BotLpDelta < 0 || outcome.IsEvenTrade ? -400 * now.TradeTolerance : 0;
        if (outcome.Uncertain) floor = Math.Max(floor, (1 - now.Aggression) * 100);
        var isPunished = now.Rules.EffectFor(target.Id)?.onAttacked == true;
        return isPunished || outcome.IsLosingTrade || plan.Delta <= floor ? "loses more than it gains" : null;
    }
}
