using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>Predicts the result of one attack by the bot.</summary>
public static class BattlePredictor
{
    /// <param name="pierces">True if the attacker hurts the opponent through a defender.</param>
    /// <param name="preBattle">May change either monster's <see cref="ClientCard.RealPower"/>, or forbid the attack by returning false.</param>
    public static BattleOutcome Predict(
        ClientCard attacker, ClientCard? defender, bool pierces, Func<ClientCard, ClientCard, bool>? preBattle, int unknownDefense)
    {
        if (defender == null) return new(Allowed: true, Direct: true, EnemyLpDelta: -Math.Max(0, attacker.Attack));

        var known = defender.IsKnown();
        attacker.RealPower = attacker.Attack;
        defender.RealPower = known ? defender.GetDefensePower() : unknownDefense;
        if (preBattle?.Invoke(attacker, defender) == false) return default;

        var lead = attacker.RealPower - defender.RealPower;
        var isDeadly = Math.Max(attacker.RealPower, defender.RealPower) > 0
            && !CardTexts.Current.FightsInVain(attacker) && !(known && CardTexts.Current.FightsInVain(defender));
        var canFall = isDeadly && !(known && defender.IsMonsterInvincible());
        return known && defender.IsAttack()
            ? new(Allowed: true, AttackerDies: isDeadly && lead <= 0, DefenderDies: canFall && lead >= 0, BotLpDelta: Math.Min(0, lead),
                EnemyLpDelta: -Math.Max(0, lead))
            : new(Allowed: true, DefenderDies: canFall && lead > 0, BotLpDelta: Math.Min(0, lead), Uncertain: !known,
                EnemyLpDelta: known && pierces ? -Math.Max(0, lead) : 0);
    }

    public static BoardView Apply(BoardView board, ClientCard attacker, ClientCard? defender, BattleOutcome outcome) => board.With(after =>
    {
        after.Bot.Lp += outcome.BotLpDelta;
        after.Enemy.Lp += outcome.EnemyLpDelta;
        if (outcome.AttackerDies) after.Bot.Remove(attacker);
        if (outcome.DefenderDies) after.Enemy.Remove(defender);
    });
}
