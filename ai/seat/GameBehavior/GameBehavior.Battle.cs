using Corvane3.Rules.Messages;

namespace Auton.Game;

public sealed partial class GameBehavior
{
    private void OnAttack(Attack attack)
    {
        var attacker = KnownCardAt(attack.Attacker);
        var target = attack.Target.IsNowhere ? null : CardAt(attack.Target);
        TellAttack(attack, attacker, target);
        _ai.OnAttack();

        var (attacking, attacked) = (_duel.Fields[attacker.Controller], _duel.Fields[1 - attacker.Controller]);
        attacking.BattlingMonster = attacker;
        attacked.BattlingMonster = target;
        attacked.UnderAttack = true;
        if (attack.Target.IsNowhere && GetLocalPlayer(attack.Attacker.Controller) == 1) _ai.OnDirectAttack(attacker);
    }

    private void OnBattle(Battle battle)
    {
        OnAttackOver();
        var (attacker, target) = (battle.Attacker, battle.Target);
        if (target.Place.IsNowhere || target.Destroyed != 0 || attacker.Attack == 0 || GetLocalPlayer(attacker.Place.Controller) != 0) return;
        if (CardAt(attacker.Place) is not { } own || CardAt(target.Place) is not { } card) return;
        var lead = attacker.Attack - (card.IsDefense() ? target.Defence : target.Attack);
        if (lead > 0 || (lead == 0 && card.IsAttack())) _ai.Memory.OnUnbeaten(own, card, lead);
    }

    private void OnAttackOver()
    {
        foreach (var field in _duel.Fields) field.UnderAttack = false;
    }

    private void OnSummoning(CardPlace place)
    {
        var card = KnownCardAt(place);
        card.SummonTurn = _duel.Turn;
        _duel.LastSummonedCards.Clear();
        _duel.SummoningCards.Add(card);
        _duel.LastSummonPlayer = GetLocalPlayer(place.Controller);
    }

    private void OnSpSummoning(SpSummoning summon)
    {
        _ai.CleanSelectMaterials();
        OnSummoning(summon.Place);
    }

    private void OnSpSummoned()
    {
        foreach (var card in _duel.SummoningCards) card.IsSpecialSummoned = true;
        _duel.LastSummonedCards.AddRange(_duel.SummoningCards);
        _ai.OnSpSummoned();
        _duel.SummoningCards.Clear();
    }
}
