using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Attacks and battles.</content>
public sealed partial class DuelMessage
{
    /// <summary>An attack that the player has not chosen needs time to be seen.</summary>
    private const double OwnAttackLineTime = 0.2, AttackLineTime = 0.75;

    /// <summary>A label counts to its new value, which can then be read.</summary>
    private const double NewValueTime = 0.8;

    /// <summary>The target that the running battle destroys, until it leaves the table.</summary>
    private GameCard? beaten;

    protected override Task GameMessage_Attack(Attack message)
    {
        if (Change.Card is not { } attacker) return Done;
        Stage.RemoveDuelFinalBlowText(); // an attack whose target has changed is declared again
        var (target, defender) = (State.AttackTarget, 1 - attacker.p.controller);
        Stage.ShowAttackLine(Table.PositionOf(attacker.p), target is null ? CardGeometry.AvatarPosition(defender) : Table.PositionOf(target.p));
        if (State.IsDeadly(attacker, target)) Stage.ShowDuelFinalBlowText();
        else if (target is null) Stage.ShowBanner("DuelDirectAtk00");
        return Session.Delay(attacker.p.InMyControl() && !Setup.InIgnoranceReplay ? OwnAttackLineTime : AttackLineTime);
    }

    /// <summary>Shows the attack. The damage is shown at the hit, while the attacker still returns.</summary>
    protected override async Task GameMessage_Battle(Battle message)
    {
        var (running, target) = (Session.Current, State.AttackTarget);
        beaten = message.Target.Destroyed == 0 ? null : target;
        if (State.attackingCard is not { } attacker)
        {
            await HideAttack();
            return;
        }
        var isFinalBlow = Stage.IsFinalBlow() && State.IsDeadly(attacker, target); // it may have been answered
        // The label is gone during the strike, so what the attacker has gained for this battle is counted first.
        if (ViewOf(attacker).Label is { } shown && shown.Attack != attacker.data.Attack) await Session.Delay(NewValueTime);
        await HideAttack();
        if (isFinalBlow && await Stage.NeedSpecialFinalAttackAsync(attacker, target, OnHit)) return;
        await ViewOf(attacker).AttackAsync(target, OnHit);

        void OnHit() => running.noMoreWait |= Session.Queue.NextMessageIs(GameMessage.Damage);
    }

    protected override Task GameMessage_AttackDisabled() => HideAttack();

    protected override Task GameMessage_DamageStepEnd()
    {
        beaten = null;
        return Done;
    }

    private Task HideAttack()
    {
        Stage.HideAttackLine();
        Stage.HideDuelFinalBlowText();
        return Done;
    }
}
