using Auton.Game.AI;
using static Auton.Game.MainPhaseAction;

namespace Auton.Game;

// Tables spare their cards for strong monsters. When the next attack decides the duel, any monster is strong enough.
public sealed partial class GameAI
{
    /// <summary>Goes to battle at once if that wins the duel, before the table makes other monsters of the attackers.</summary>
    private MainPhaseAction? AttackToWin(MainPhase main) =>
        main.CanBattlePhase && Outlook.Battle().WinsOnOpenField ? new MainPhaseAction(MainAction.ToBattlePhase) : null;

    /// <summary>Removes the opponent's only monster, if the attacks behind it then win the duel.</summary>
    private MainPhaseAction? RemoveLastGuard(MainPhase main)
    {
        if (!main.CanBattlePhase || Outlook.LastGuard() is not { } guard) return null;
        var opener = main.ActivableCards.FindIndex(card => TakesAway(card, guard));
        return opener < 0 ? null : ActivationOf(main, opener);
    }

    /// <summary>The index of a card that stops the attack which would end the duel, or -1.</summary>
    private int Rescue(IList<ClientCard> cards)
    {
        var (own, rival) = (Duel.Fields[0], Duel.Fields[1]);
        if (Duel.Player != 1 || !own.UnderAttack || rival.BattlingMonster is not { } attacker || Duel.CurrentChain.Count > 0) return -1;
        var defense = own.BattlingMonster switch { null => 0, { } target when target.IsAttack() => target.Attack, _ => attacker.Attack };
        return attacker.Attack - defense < own.LifePoints ? -1 : cards.ToList().FindIndex(card => TakesAway(card, attacker));
    }

    private bool TakesAway(ClientCard card, ClientCard target)
    {
        if (!CardTexts.Current.Of(card.Data).TakesAway(target, Memory.IsDestructionProof(target)) || card.IsDisabled()) return false;
        if (Outlook.Rules.IsForbidden(card.Id) || target.IsShouldNotBeTarget()) return false;
        SelectCard(target);
        return true;
    }
}
