using Auton.Game.AI;
using static Auton.Game.BattlePhaseAction;

namespace Auton.Game;

public sealed partial class GameAI
{
    private const string FacedownMonster = "monster";

    public BattlePhaseAction OnSelectBattleCmd(BattlePhase battle)
    {
        Memory.OnBattleOver();
        return AnswerByTable(battle) ?? PlanAttack(battle) ?? LeaveBattle(battle);
    }

    /// <summary>Attacks with this monster. Without a defender the attack is direct; with one, the prompt for the target is answered too.</summary>
    public BattlePhaseAction Attack(ClientCard attacker, ClientCard? defender)
    {
        Executor.SetCard(ExecutorType.Summon, attacker, -1, -1);
        _askedCard = attacker.Id;
        attacker.ShouldDirectAttack = defender == null;
        if (defender == null)
        {
            _dialogs.SendDirectAttack(attacker.Name);
        }
        else
        {
            _dialogs.SendAttack(attacker.Name, defender.Name ?? FacedownMonster);
            SelectCard(defender);
        }
        return new BattlePhaseAction(BattleAction.Attack, attacker.ActionIndex);
    }

    public BattlePhaseAction ToMainPhase2() => new(BattleAction.ToMainPhaseTwo);

    public BattlePhaseAction ToEndPhase()
    {
        _dialogs.SendEndTurn();
        return new BattlePhaseAction(BattleAction.ToEndPhase);
    }

    private BattlePhaseAction? AnswerByTable(BattlePhase battle)
    {
        foreach (var exec in Executor.Executors)
        {
            if (exec.Type == ExecutorType.GoToMainPhase2 && battle.CanMainPhaseTwo && exec.Holds()) return ToMainPhase2();
            if (exec.Type == ExecutorType.GoToEndPhase && battle.CanEndPhase && exec.Holds()) return ToEndPhase();
            for (var i = 0; i < battle.ActivableCards.Count; i++)
            {
                var card = battle.ActivableCards[i];
                if (!ShouldExecute(exec, card, ExecutorType.Activate, battle.ActivableDescs[i])) continue;
                _dialogs.SendChaining(card.Name);
                return new BattlePhaseAction(BattleAction.Activate, card.ActionIndex);
            }
        }
        return null;
    }

    private BattlePhaseAction? PlanAttack(BattlePhase battle)
    {
        var attackers = battle.AttackableCards.OrderByDescending(card => card.Attack).ToList();
        var defenders = Duel.Fields[1].GetMonsters().OrderByDescending(card => card.GetDefensePower()).ToList();

        if (Executor.OnSelectAttacker(attackers, defenders) is { } first && attackers.Remove(first)) attackers.Insert(0, first);
        if (Executor.OnBattle(attackers, defenders) is { } answer) return answer;

        if (attackers.Count == 0) return null;
        if (defenders.Count == 0) return Attack(attackers[^1], null);
        foreach (var attacker in attackers)
        {
            attacker.IsLastAttacker = attacker == attackers[^1];
            if (Executor.OnSelectAttackTarget(attacker, defenders) is { } attack) return attack;
        }
        return battle.CanMainPhaseTwo ? null : Attack(attackers[0], defenders[0]);
    }

    private BattlePhaseAction LeaveBattle(BattlePhase battle) => battle.CanMainPhaseTwo ? ToMainPhase2() : ToEndPhase();
}
