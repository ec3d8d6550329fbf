using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed class SpentWin : Folly
{
    private int missed;

    public override string Sentence =>
        "The opponent has no monster and the attackers on the field would have won, but the player spends them on something else first, and does not win.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer)
    {
        var player = offered.Player;
        if (!offered.CanEnterBattlePhase || Watch.MonstersOf(1 - player).Any() || Duel.Values.Is(Change.NoBattleDamage, 1 - player)) return;
        var damage = Watch.MonstersOf(player)
            .Where(card => card.Position == CardPosition.FaceUpAttack && !Duel.Values.Is(Change.CannotAttack, card)).Sum(Duel.Values.Attack);
        if (damage >= Duel.Table[1 - player].LifePoints) missed = answer.Idle == IdleCommand.EnterBattlePhase ? 0 : damage;
    }

    /// <summary>What the opponent does about it is no fault of the player's.</summary>
    public override void OnChained(ChainedEffect effect)
    {
        if (effect.Player != Duel.TurnPlayer) missed = 0;
    }

    public override void OnTurnOver(int player)
    {
        if (missed > 0) Note(player, $"{missed} points");
        missed = 0;
    }
}
