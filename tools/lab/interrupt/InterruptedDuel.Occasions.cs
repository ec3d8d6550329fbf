using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <content>Finds the occasions in the duel, and what comes of them.</content>
internal sealed partial class InterruptedDuel
{
    /// <summary>What they do in a phase is done to whatever lies there by then.</summary>
    private static readonly HashSet<string> TakeWhatIsThere = ["Badger Sleeping It Off", "Everything out of the Larder", "Korvath in Frost"];

    private readonly Dictionary<Card, int> before = [];

    private bool IsInterrupted => interruption is not null and not { Deed: Deed.Nothing } && Occasions.Count > interruption.Occasion;

    private void WatchLinks()
    {
        At(DuelEvent.ChainSolving, () => Interrupt(OccasionOf(duel.Chain.Solving!), duel.Chain.Solving));
        duel.OnLink(DuelEvent.ChainSolved, (link, _) => End(link));
        duel.OnLink(DuelEvent.SpecialSummoned, (_, summoned) =>
        {
            if (duel.Chain.Solving is not null) Occasions[^1].Summoned = Math.Max(Occasions[^1].Summoned, summoned.Cards.Count);
        });
    }

    private void WatchBattles()
    {
        foreach (var moment in new[] { DuelEvent.AttackDeclared, DuelEvent.DamageStepBegins, DuelEvent.DamageCalculating })
            At(moment, () => Interrupt(OccasionOf(moment)));
        At(DuelEvent.DamageCalculated, () =>
        {
            var first = Occasions.FindLastIndex(occasion => occasion.Moment == DuelEvent.AttackDeclared);
            foreach (var occasion in Occasions[first..]) occasion.HasFought = true;
            return Interrupt(OccasionOf(DuelEvent.DamageCalculated));
        });
        At(DuelEvent.DamageStepEnds, () => EndOf(DuelEvent.DamageCalculated, card => (card.Reason & MoveReason.Battle) != 0));
    }

    /// <summary>Effects that wait for a phase follow in the order of their making, so the second event comes when all have done their part.</summary>
    private void WatchPhases()
    {
        At(DuelEvent.PhaseBegins, async () =>
        {
            if (duel.Phase is not (DuelPhase.Standby or DuelPhase.End)) return;
            await Interrupt(new Occasion { Moment = DuelEvent.PhaseBegins, Name = $"{duel.Phase} of turn {duel.Turn}" });
            duel.Events.Raise(DuelEvent.None, duel.TurnPlayer, Cause.Rule(duel.TurnPlayer));
        });
        At(DuelEvent.None, () => EndOf(DuelEvent.PhaseBegins, card => card.ReasonCard is not { } by || !TakeWhatIsThere.Contains(cards.NameOf(by.Code))));
    }

    private void At(DuelEvent what, Func<Step> act) =>
        duel.Effects.Add(new Effect { Kind = EffectKind.Watcher, Event = what, Range = 0, Operation = _ => act() });

    private Occasion OccasionOf(Activation link) => new()
    {
        Moment = DuelEvent.ChainSolving,
        Name = $"{cards.NameOf(link.Card.Code)} resolves",
        Card = link.Card.Number,
        Targets = [.. link.Targets.Cards.ToArray().Select(target => target.Number)],
        NeedsItsCard = link.NeedsItsCard,
    };

    private Occasion OccasionOf(DuelEvent moment) => new()
    {
        Moment = moment,
        Name = moment.ToString(),
        Card = duel.Attacker!.Number,
        Targets = duel.AttackTarget is { } target ? [target.Number] : [],
    };

    private async Step Interrupt(Occasion occasion, Activation? link = null)
    {
        Occasions.Add(occasion);
        if (interruption?.Occasion == Occasions.Count - 1)
        {
            var card = duel.AllCards[interruption.Card];
            var (old, controller) = (StateOf(card), card.Controller);
            var wasAccepted = interruption.Deed == Deed.Turn && link is not null && await Accepts(link, card);
            await interruption.Carry(duel, new Cause(MoveReason.Effect, 1 - (link?.Player ?? duel.TurnPlayer)));
            occasion.IsUnclear = interruption.Deed is > Deed.Nothing and < Deed.Narrow && StateOf(card) == old;
            occasion.HasLostTurned = wasAccepted && !await Accepts(link!, card);
            occasion.HasLostFighter = !card.IsInBattle || (card.Controller != controller && occasion.Moment != DuelEvent.DamageCalculated);
        }
        before.Clear();
        foreach (var card in duel.AllCards) before[card] = StateOf(card);
    }

    private void End(Activation link)
    {
        var occasion = Occasions[^1];
        occasion.IsUnclear |= duel.Chain.IsStopped(link);
        occasion.Touched = Touched(_ => true);
        if (interruption?.Occasion == Occasions.Count - 1 && interruption.GoesOnWith is { } card)
            Fault ??= $"{cards.NameOf(card.Code)} is taken away as it comes, and the effect goes on with it";
    }

    private Step EndOf(DuelEvent moment, Func<Card, bool> counts)
    {
        if (Occasions[^1].Moment == moment) Occasions[^1].Touched = Touched(counts);
        return default;
    }

    private int[] Touched(Func<Card, bool> counts) =>
        [.. before.Where(card => StateOf(card.Key) != card.Value && counts(card.Key)).Select(card => card.Key.Number)];

    /// <summary>Whether the effect could choose the card, if it were activated now.</summary>
    private async Step<bool> Accepts(Activation link, Card card)
    {
        using var trial = duel.Chain.Rent(link.Effect, link.Player, link.Event);
        trial.Label = link.Label;
        (tried, isAccepted) = (card, false);
        await duel.Chain.Run(link.Effect.Target, trial);
        tried = null;
        return isAccepted || trial.Targets.Cards.Contains(card);
    }

    /// <summary>What happened to the card. Its values can change by themselves, and do not count.</summary>
    private static int StateOf(Card card)
    {
        var state = new HashCode();
        state.Add(card.Moves);
        state.Add(card.Controller);
        state.Add(card.Position);
        state.Add(card.IsOnField ? card.Sequence : 0);
        state.Add(card.Holder?.Number);
        state.Add(card.EquippedTo?.Number);
        state.Add(card.Equipment.Count);
        state.Add(card.Materials.Count);
        state.Add(card.Effects.Count(effect => effect.IsPassing));
        foreach (var counters in card.Counters) state.Add(counters);
        return state.ToHashCode();
    }
}
