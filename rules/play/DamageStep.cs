using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>Two monsters fight, or one strikes the other player.</summary>
internal sealed class DamageStep(ManagedDuel duel)
{
    private Values Values => duel.Values;

    public async Step Fight(Card attacker, Card? target)
    {
        var cause = new Cause(MoveReason.Battle, attacker.Controller, attacker);
        duel.IsDamageStep = true;
        duel.Messages.Send(GameMessage.DamageStepStart);
        await Moment(DuelEvent.DamageStepBegins, attacker, cause, Timing.DamageStep);
        var wasHidden = target is { IsFaceDown: true } && CanMeet(attacker, target);
        if (wasHidden) duel.Do.Turn(target!, CardPosition.FaceUpDefence);
        if (CanMeet(attacker, target)) await Moment(DuelEvent.DamageCalculating, attacker, cause, Timing.DamageStep | Timing.DamageCalculation);
        if (CanMeet(attacker, target))
        {
            duel.IsDamageCalculated = true;
            Strike(attacker, target, cause);
            await duel.EndIfWon();
            duel.Events.Raise(DuelEvent.DamageCalculated, attacker, cause);
        }
        if (wasHidden) duel.Events.Raise(DuelEvent.Flipped, target!, cause);
        if (wasHidden || duel.IsDamageCalculated) await duel.Chain.Settle(Timing.DamageStep);
        if (duel.IsDamageCalculated) await Bury(attacker, target, cause);
        duel.Messages.Send(GameMessage.DamageStepEnd);
        await Moment(DuelEvent.DamageStepEnds, attacker, cause, Timing.DamageStep, duel.IsDamageCalculated ? 1 : 0);
        duel.IsDamageStep = duel.IsDamageCalculated = false;
    }

    private bool CanMeet(Card attacker, Card? target) =>
        BattlePhase.CanGoOn(attacker, duel.TurnPlayer) && (target is null || (target.IsInBattle && target.Controller != duel.TurnPlayer));

    private async Step Moment(DuelEvent what, Card attacker, Cause cause, Timing timing, int value = 0)
    {
        duel.Events.Raise(what, attacker, cause, value);
        await duel.Chain.Settle(timing);
    }

    private void Strike(Card attacker, Card? target, in Cause cause)
    {
        var attack = Values.Attack(attacker);
        var (damagedPlayer, damage) = (1 - attacker.Controller, attack);
        if (target is not null) (damagedPlayer, damage) = Compare(attacker, attack, target);
        duel.Messages.Send(new Battle(FighterOf(attacker), target is null ? default : FighterOf(target)));
        var hurt = damagedPlayer == attacker.Controller ? attacker : target;
        var isSpared = Values.Is(Change.NoBattleDamage, damagedPlayer) || (hurt is not null && Values.Is(Change.SparesItsPlayer, hurt));
        if (!isSpared) duel.Do.Damage(damagedPlayer, damage, cause);
    }

    /// <summary>Marks who loses, and gives who is hurt and how much.</summary>
    private (int Player, int Damage) Compare(Card attacker, int attack, Card target)
    {
        if (target.IsInDefencePosition)
        {
            var defence = Values.Defence(target);
            if (attack < defence) return (attacker.Controller, defence - attack);
            if (attack == defence) return (target.Controller, 0);
            Lose(target);
            return (target.Controller, Values.Is(Change.PiercesDefence, attacker) ? attack - defence : 0);
        }
        var other = Values.Attack(target);
        if (attack <= other && other > 0) Lose(attacker);
        if (attack >= other && attack > 0) Lose(target);
        return attack < other ? (attacker.Controller, other - attack) : (target.Controller, attack - other);
    }

    private void Lose(Card card) => card.Set(CardStatus.LostBattle, !Values.Is(Change.CannotBeDestroyedByBattle, card));

    private Fighter FighterOf(Card card) =>
        new(card.Place, Values.Attack(card), Values.Defence(card), card.Has(CardStatus.LostBattle) ? (byte)1 : (byte)0);

    /// <summary>Sends the losers to the graveyard together, when everything else about the battle is done.</summary>
    private async Step Bury(Card attacker, Card? target, Cause cause)
    {
        using var losers = duel.Groups.Rent();
        if (target is not null && target.Has(CardStatus.LostBattle)) losers.Add(target);
        if (attacker.Has(CardStatus.LostBattle)) losers.Add(attacker);
        if (losers.Count == 0) return;
        foreach (var loser in losers) loser.Set(CardStatus.LostBattle, false);
        if (await duel.Do.Destroy(losers, cause) == 0) return;
        for (var i = losers.Count - 1; i >= 0; i--)
            if (losers[i].IsInBattle) losers.Remove(losers[i]); // something else was done instead
        duel.Events.Raise(DuelEvent.DestroyedByBattle, losers, cause);
        if (target is null || losers.Count != 1) return;
        var winner = losers[0] == attacker ? target : attacker;
        if (winner.IsInBattle) duel.Events.Raise(DuelEvent.DestroyedInBattle, winner, cause);
    }
}
