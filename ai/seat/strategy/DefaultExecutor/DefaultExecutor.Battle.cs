using Kestrel.Bot;

namespace Auton.Game.AI;

public abstract partial class DefaultExecutor
{
    /// <summary>Attacks the first monster that falls alone, or else the first that is worth it, but prefers one whose battle damage wins the duel.</summary>
    public override BattlePhaseAction? OnSelectAttackTarget(ClientCard attacker, IList<ClientCard> defenders)
    {
        ClientCard? beaten = null, worthy = null;
        foreach (var defender in defenders)
        {
            attacker.RealPower = attacker.Attack;
            defender.RealPower = defender.GetDefensePower();
            if (!ShouldAttack(attacker, defender)) continue;
            if (defender.IsAttack() && attacker.RealPower - defender.RealPower >= Enemy.LifePoints) return AI.Attack(attacker, defender);
            if (attacker.RealPower > defender.RealPower) beaten ??= defender;
            worthy ??= defender;
        }
        var target = beaten ?? worthy;
        return target != null || attacker.CanDirectAttack ? AI.Attack(attacker, target) : null;
    }

    /// <summary>True if the attacker beats the defender. A draw is good enough for the last attacker only, and if both fall.</summary>
    protected virtual bool ShouldAttack(ClientCard attacker, ClientCard defender) =>
        Outlook.ObjectionTo(new Move(MoveKind.Attack, attacker) { Target = defender }, Heed.EveryTable) == null && OnPreBattleBetween(attacker, defender)
        && (attacker.RealPower > defender.RealPower
            || (attacker.RealPower == defender.RealPower && attacker.IsLastAttacker && defender.IsAttack() && !defender.IsMonsterInvincible()));

    /// <summary>Attacks again if the bot would choose an attack now. That choice also answers the prompt for the new target.</summary>
    public override bool OnSelectBattleReplay()
    {
        if (Bot.BattlingMonster == null) return false;
        Bot.BattlingMonster.CanDirectAttack = Bot.BattlingMonster.CanPassMonsters || Enemy.GetMonsterCount() == 0;
        var defenders = Duel.Fields[1].GetMonsters().OrderByDescending(card => card.GetDefensePower()).ToList();
        return OnSelectAttackTarget(Bot.BattlingMonster, defenders) is { Action: BattlePhaseAction.BattleAction.Attack };
    }

    /// <summary>True if <see cref="Executor.Card"/> should change its battle position.</summary>
    protected bool DefaultMonsterRepos()
    {
        if (Card.IsMonsterInvincible()) return Card.IsDefense();
        if (Card.Attack == 0 && Card.IsFaceup()) return Card.IsAttack();

        if (Enemy.HasInMonstersZone(_CardId.PallidrakeApex, true) && 4000 - Card.Attack < 8000 - 2 * Card.Defense)
        {
            if (Card.IsAttack()) return false;
            if (Card.IsFaceup()) return true;
        }

        var enemyIsBetter = Util.IsAllEnemyBetterThanValue(Util.GetBestPower(Bot, false), false);
        if (Card.IsAttack()) return enemyIsBetter && Enemy.GetMonsters().Exists(card => card.IsFacedown() || card.Attack > Card.Attack); // walls attack nobody
        return !enemyIsBetter && (Card.Attack >= Card.Defense || Card.Attack >= Util.GetBestPower(Enemy, false));
    }
}
