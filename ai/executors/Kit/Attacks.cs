namespace Auton.Game.AI.Decks;

/// <summary>Helps decks that choose the order of their attackers themselves.</summary>
internal static class Attacks
{
    /// <summary>The attack of the first monster for which the executor finds a target; null if there is none.</summary>
    public static BattlePhaseAction? FirstInOrder(Executor executor, List<ClientCard> attackers, IList<ClientCard> defenders)
    {
        foreach (var attacker in attackers)
        {
            attacker.IsLastAttacker = attacker == attackers[^1];
            if (executor.OnSelectAttackTarget(attacker, defenders) is { } attack) return attack;
        }
        return null;
    }
}
