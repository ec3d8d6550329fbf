using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <content>Targets, equipment, counters and battles.</content>
public sealed partial class DuelState
{
    private void Target(BecomeTarget targets)
    {
        Pick(targets.Cards);
        if (Chain.Count > 0)
        {
            Chain[^1].Card.effectTarget ??= change.Card;
            if (chainSolvingIndex == 0) Chain[^1].AddTargets(change.Cards);
        }
        else if (AnnouncesPendulumSummon(change.Cards))
        {
            inPendulumSummon = true;
            cardsBeTarget.RemoveRange(0, cardsBeTarget.Count - change.Cards.Count); // no chain's end has cleared an earlier summon's scales
        }
    }

    /// <summary>True if these targets announce a pendulum summon: the engine targets both scales outside a chain for it.</summary>
    public bool AnnouncesPendulumSummon(List<GameCard> cards) =>
        Chain.Count == 0 && duelPhase is DuelPhase.Main1 or DuelPhase.Main2
        && cards is [var left, var right] && left.p.controller == right.p.controller && InPendulumZone(left) && InPendulumZone(right);

    private void Pick(ReadOnlySpan<CardPlace> places)
    {
        foreach (var place in places) Find(place);
        cardsBeTarget.RemoveAll(change.Cards.Contains);
        cardsBeTarget.AddRange(change.Cards);
    }

    private void Link(CardTarget link)
    {
        if (Find(link.Card) is { } card && Find(link.Target) is { } target) card.AddTarget(target);
    }

    private void Link(Equip link)
    {
        if (Find(link.Card) is { } card && Find(link.Target) is { } target) card.equipedCard = target;
    }

    private void Count(AddCounter counters) => Find(counters.Card)?.AddCounter(counters.Type, counters.Count);

    private void Count(RemoveCounter counters) => Find(counters.Card)?.RemoveCounter(counters.Type, counters.Count);

    private void DeclareAttack(Attack attack)
    {
        if (Find(attack.Attacker) is not { } attacker) return;
        (attackingCard, AttackTarget) = (attacker, Cards.GCS_Get(Setup.ToGps(attack.Target)));
        fallen.Clear();
        ES_hint = Loc.Text("“[?]” attacks", attacker.data.Name ?? "");
    }

    private void Fight(Battle battle)
    {
        (attackingCard, AttackTarget) = (TakeValues(battle.Attacker), TakeValues(battle.Target));

        GameCard? TakeValues(Fighter fighter)
        {
            if (Cards.GCS_Get(Setup.ToGps(fighter.Place)) is not { } card) return null;
            var record = card.CopyData();
            (record.Attack, record.Defense) = (fighter.Attack, fighter.Defence);
            card.SetData(record);
            return card;
        }
    }
}
