using ArcanSharp.KelWrapper.Enums;
using Corvane3.Data;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>What to do next in a main phase or the battle phase. The answer comes from a card, a pile or the phase button.</content>
public sealed partial class PromptMessage
{
    private const int ActivateAsScale = 1160;

    protected override Task GameMessage_SelectIdleCmd(SelectIdleCmd message)
    {
        Offer(message.Summons, IdleCommand.Summon, _ => ButtonType.Summon);
        Offer(message.SpecialSummons, IdleCommand.SpecialSummon, card => State.InPendulumZone(card) ? ButtonType.PenSummon : ButtonType.SpSummon);
        OfferOnBothScales();
        Offer(message.PositionChanges, IdleCommand.ChangePosition,
            card => card.p.InPosition(CardPosition.Defence) ? ButtonType.ToAttackPosition : ButtonType.ToDefensePosition);
        Offer(message.MonsterSets, IdleCommand.SetMonster, _ => ButtonType.SetMonster);
        Offer(message.SpellSets, IdleCommand.SetSpell, _ => ButtonType.SetSpell);
        Offer(message.Effects, (int)IdleCommand.Activate);
        return ShowCommands(battle: message.CanEnterBattlePhase, main2: false, message.CanEndTurn);
    }

    protected override Task GameMessage_SelectBattleCmd(SelectBattleCmd message)
    {
        Offer(message.Effects, (int)BattleCommand.Activate);
        for (var i = 0; i < message.Attackers.Length; i++)
            AddButton(CardAt(message.Attackers[i].Place, message.Attackers[i].Code), new CommandAnswer(BattleCommand.Attack, i), ButtonType.Battle);
        return ShowCommands(battle: false, message.CanEnterMainPhase2, message.CanEndTurn);
    }

    private static void AddButton(GameCard card, CommandAnswer answer, ButtonType type) =>
        card.AddButton(answer.Value, type == ButtonType.ToAttackPosition && card.p.IsFaceDown ? Loc.Text("Flip Summon") : UI.DuelButton.HintOf(type), type);

    private void Offer(ReadOnlySpan<ListedCard> entries, IdleCommand command, Func<GameCard, ButtonType> typeOf)
    {
        for (var i = 0; i < entries.Length; i++)
        {
            var card = CardAt(entries[i].Place, entries[i].Code);
            AddButton(card, new CommandAnswer(command, i), typeOf(card));
        }
    }

    /// <summary>The engine offers a pendulum summon with the left scale only, but players look for it on either.</summary>
    private void OfferOnBothScales()
    {
        var offers = from scale in Session.Cards
                     from button in scale.buttons
                     where button.type == ButtonType.PenSummon
                     from other in Session.Cards
                     where other != scale && other.p.controller == scale.p.controller && State.InPendulumZone(other)
                     select (other, button);
        foreach (var (other, button) in offers.ToList()) other.AddButton(button.response[0], button.hint, button.type);
    }

    private void Offer(ReadOnlySpan<ListedEffect> entries, int command)
    {
        for (var i = 0; i < entries.Length; i++)
        {
            var (card, answer) = (CardAt(entries[i].Place, entries[i].Code), new CommandAnswer(command, i));
            var isScale = command == (int)IdleCommand.Activate && entries[i].Description == ActivateAsScale;
            if (!isScale) card.effects.Add(new Effect(StringHelper.GetEffectDescription(entries[i].Description), answer.Value));
            AddButton(card, answer, isScale ? ButtonType.SetPendulum : ButtonType.Activate);
        }
    }

    private Task ShowCommands(bool battle, bool main2, bool end)
    {
        (controls.CalledOff, controls.Commanded, isCalledOff) = (isCalledOff ? controls.Commanded : null, null, false);
        var button = Session.Stage.PhaseButton!;
        (button.battlePhase, button.main2Phase, button.endPhase) = (battle, main2, end);
        controls.Advice.Read(inBattle: Session.currentMessage == GameMessage.SelectBattleCmd, battle || main2, hud.IsPuzzle, Session.Adviser.Moves);
        button.Suggested = controls.Advice.NextPhase;
        button.ShowChoices();
        if (Session.Cards.All(card => card.buttons.Count == 0)) button.SetHint();
        Session.Stage.ShowBgHint();
        controls.OpenEarlyClick();
        return Done;
    }
}
