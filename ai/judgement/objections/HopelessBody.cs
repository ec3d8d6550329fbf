namespace Kestrel.Bot;

/// <summary>A summoned monster that would only be beaten, while nobody needs it to survive.</summary>
internal sealed class HopelessBody : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (move.Model is not { IsSummon: true, What: not EffectWhat.Deck } model) return null;
        var body = Math.Max(model.atk ?? (int)Math.Round(model.amount), model.def ?? 0);
        var attack = BoardEvaluator.BestEnemyAttack(now.Enemy);
        return body <= 0 || attack - 1000 < body || now.EnemyHasLethal()
            ? null
            : $"summon: body {body} is hopeless against {attack} (and we are not facing lethal)";
    }
}
