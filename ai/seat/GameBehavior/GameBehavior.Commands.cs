using Corvane3.Rules.Messages;
using static Auton.Game.MainPhaseAction;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    private const int NoDescription = 221;
    private const int AttackAgain = 30;

    private void OnSelectBattleCmd(SelectBattleCmd prompt) => _answer.Int(_ai.OnSelectBattleCmd(Read(prompt)).ToValue());

    private void OnSelectIdleCmd(SelectIdleCmd prompt) => _answer.Int(_ai.OnSelectIdleCmd(Read(prompt)).ToValue());

    /// <summary>Takes what a prompt offers into the model.</summary>
    internal BattlePhase Read(in SelectBattleCmd prompt)
    {
        var battle = _duel.BattlePhase = new BattlePhase { CanMainPhaseTwo = prompt.CanEnterMainPhase2, CanEndPhase = prompt.CanEndTurn };
        for (var i = 0; i < prompt.Effects.Length; i++)
        {
            if (CardAt(prompt.Effects[i].Place) is not { } card) continue;
            card.ActionIndex[(int)BattlePhaseAction.BattleAction.Activate] = i;
            battle.ActivableCards.Add(card);
            battle.ActivableDescs.Add(prompt.Effects[i].Description);
        }
        foreach (var card in _duel.Fields[0].GetMonsters()) card.Attacked = true;
        for (var i = 0; i < prompt.Attackers.Length; i++)
        {
            if (CardAt(prompt.Attackers[i].Place) is not { } card) continue;
            card.ActionIndex[(int)BattlePhaseAction.BattleAction.Attack] = i;
            card.CanDirectAttack = prompt.Attackers[i].CanAttackDirectly;
            card.CanPassMonsters = card.CanDirectAttack && _duel.Fields[1].GetMonsterCount() > 0;
            card.Attacked = false;
            battle.AttackableCards.Add(card);
        }
        return battle;
    }

    /// <inheritdoc cref="Read(in SelectBattleCmd)"/>
    internal MainPhase Read(in SelectIdleCmd prompt)
    {
        var main = _duel.MainPhase = new MainPhase { CanBattlePhase = prompt.CanEnterBattlePhase, CanEndPhase = prompt.CanEndTurn };
        List(prompt.Summons, MainAction.Summon, main.SummonableCards);
        List(prompt.SpecialSummons, MainAction.SpSummon, main.SpecialSummonableCards);
        List(prompt.PositionChanges, MainAction.Repos, main.ReposableCards);
        List(prompt.MonsterSets, MainAction.SetMonster, main.MonsterSetableCards);
        List(prompt.SpellSets, MainAction.SetSpell, main.SpellSetableCards);
        for (var i = 0; i < prompt.Effects.Length; i++)
        {
            var effect = prompt.Effects[i];
            if (CardAt(effect.Place) is not { } card) continue;
            card.ActionIndex[(int)MainAction.Activate] = i;
            card.ActionActivateIndex[effect.Description] = i;
            main.ActivableCards.Add(card);
            main.ActivableDescs.Add(effect.Description);
        }
        return main;
    }

    /// <summary>Adds the offered cards to a list. A card that is not in the model is left out, but the indexes still count it.</summary>
    private void List(ReadOnlySpan<ListedCard> offered, MainAction action, List<ClientCard> cards)
    {
        for (var i = 0; i < offered.Length; i++)
        {
            if (CardAt(offered[i].Place) is not { } card) continue;
            card.ActionIndex[(int)action] = i;
            cards.Add(card);
        }
    }

    /// <inheritdoc cref="Read(in SelectBattleCmd)"/>
    internal (List<ClientCard> Cards, List<int> Descriptions, List<bool> Forced) Read(in SelectChain prompt)
    {
        var cards = new List<ClientCard>();
        var descriptions = new List<int>();
        var forced = new List<bool>();
        foreach (var effect in prompt.Effects)
        {
            var card = KnownCardAt(effect.Place);
            if (card.Id == 0) card.SetId(effect.Code);
            cards.Add(card);
            descriptions.Add(effect.Description == NoDescription ? 0 : effect.Description);
            forced.Add(effect.IsForced);
        }
        return (cards, descriptions, forced);
    }

    private void OnSelectChain(SelectChain prompt)
    {
        var (cards, descriptions, forced) = Read(prompt);
        if (cards.Count == 0) _answer.Int(-1);
        else if (cards.Count == 1 && forced[0]) _answer.Int(0);
        else _answer.Int(_ai.OnSelectChain(cards, descriptions, forced, prompt.Timing | prompt.OtherTiming));
    }

    private void OnSelectEffectYn(SelectEffectYn prompt) =>
        AnswerYesNo(Read(prompt) is (var card, var description) && _ai.OnSelectEffectYn(card, description));

    /// <inheritdoc cref="Read(in SelectBattleCmd)"/>
    internal (ClientCard Card, int Description)? Read(in SelectEffectYn prompt)
    {
        if (CardAt(prompt.Place) is not { } card) return null;
        if (card.Id == 0) card.SetId(prompt.Code);
        return (card, prompt.Description is NoDescription or 0 ? -1 : prompt.Description);
    }

    private void OnSelectYesNo(SelectYesNo prompt) =>
        AnswerYesNo(prompt.Description == AttackAgain ? _ai.OnSelectBattleReplay() : _ai.OnSelectYesNo(prompt.Description));

    private void AnswerYesNo(bool yes) => _answer.Int(yes ? 1 : 0);
}
