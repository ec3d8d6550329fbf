using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>
/// Effects in answer to effects. A chain begins with an activation or with the triggers of what just happened, grows while
/// players respond, and is then resolved from its last link to its first.
/// </summary>
internal sealed partial class Chain(ManagedDuel duel)
{
    /// <summary>The maximum number of chains after one action, and of events at once. Only effects that trigger each other forever reach it.</summary>
    private const int MaxChains = 200, MaxEvents = 1_000;

    /// <summary>An effect can run within another, as one that replaces a destruction does, but not without end.</summary>
    private const int MaxNesting = 16;

    private readonly List<Activation> links = [];
    private int nesting;

    public IReadOnlyList<Activation> Links => links;

    /// <summary>The link whose effect is being carried out.</summary>
    public Activation? Solving { get; private set; }

    /// <summary>Starts a chain with an effect that the turn player uses while nothing else goes on.</summary>
    public async Step Start(Effect effect, int player)
    {
        await Add(Rent(effect, player));
        await Finish();
        await Settle(AfterChain);
    }

    /// <summary>
    /// Lets effects react to what happened, until nothing new happens: first the triggers, then whatever the players want
    /// to respond with, unless the timing is none. Every action of the rules ends here.
    /// </summary>
    public async Step Settle(Timing timing)
    {
        if (links.Count > 0) return; // what happens during a chain waits for its end
        occasion = (timing, 0);
        for (var chains = 0; ; chains++)
        {
            await Tidy();
            if (duel.Effects.IsQuiet) return;
            duel.Events.Turn();
            if (chains == MaxChains)
            {
                duel.Report("Effects that set each other off for ever were stopped.");
                break;
            }
            await AddTriggers(timing);
            if (links.Count == 0 && timing != Timing.None) await OfferFirstLink(timing);
            if (links.Count == 0) break;
            await Finish();
            timing = AfterChain;
        }
        duel.Events.Pass();
    }

    /// <summary>Runs what follows by itself once something is complete. It comes too late for a player who has lost by then.</summary>
    private async Step Tidy()
    {
        await duel.EndIfWon();
        await Watch();
        duel.Events.IsAftermath = true;
        await duel.Tidy();
        duel.Events.IsAftermath = false;
        await Watch();
        await duel.EndIfWon();
    }

    /// <summary>
    /// Effects that need no chain react, also while a chain is resolved. Most wait until a link is complete; midway only those act that cannot wait.
    /// </summary>
    public async Step Watch(bool isMidway = false)
    {
        if (isMidway && !duel.Effects.HasUrgent) return;
        var wasAftermath = duel.Events.IsAftermath;
        duel.Events.IsAftermath = true;
        for (var i = 0; i < duel.Events.Fresh.Count; i++)
        {
            if (i == MaxEvents)
            {
                duel.Report("Effects that react to each other for ever were stopped.");
                break;
            }
            var happening = duel.Events.Fresh[i];
            if (happening.IsWatched || (isMidway && happening.IsNoted) || duel.Effects.WatchersOf(happening.Event) is not { } watchers) continue;
            var wasNoted = happening.IsNoted;
            (happening.IsNoted, happening.IsWatched) = (true, !isMidway);
            foreach (var effect in watchers.ToArray())
            {
                if (effect.IsUrgent ? wasNoted : isMidway) continue;
                if (!happening.Concerns(effect) || !IsUsable(effect, effect.Owner, happening, isOpen: false)) continue;
                using var use = Rent(effect, effect.Owner, happening);
                duel.Effects.CountUse(effect, effect.Owner, duel.Turn);
                var outer = duel.Ask.Watcher;
                duel.Ask.Watcher = effect.Source;
                await Run(effect.Operation, use);
                duel.Ask.Watcher = outer;
            }
        }
        duel.Events.IsAftermath = wasAftermath;
    }

    private async Step Finish()
    {
        await CollectResponses();
        summoners = 0;
        await Resolve();
    }

    /// <summary>Puts an effect on the chain: its card is played or shown, costs are paid and targets chosen.</summary>
    private async Step Add(Activation activation)
    {
        var (effect, player) = (activation.Effect, activation.Player);
        duel.Events.Settle();
        var permit = NeedsPermit(activation) ? FindPermit(activation.Card, player) : null;
        if (effect.Kind == EffectKind.Activation) await PlayCard(activation);
        activation.Type = duel.Values.Type(activation.Card);
        activation.Level = duel.Values.Level(activation.Card);
        activation.WasSpecialSummoned = activation.Card.Has(CardStatus.SpecialSummoned);
        duel.Effects.CountUse(effect, player, duel.Turn);
        links.Add(activation);
        activation.Link = links.Count;
        duel.DeckSecrecy.NoteShown(activation.Card);
        activation.Card.IsFollowed = true;
        duel.Messages.Send(new Chaining(activation.Card.Code, activation.Card.Place, activation.From, effect.Description, activation.Link));
        if (permit is not null) duel.Effects.CountUse(permit, player, duel.Turn);
        await Run(permit?.Cost, activation);
        await Run(effect.Cost, activation);
        await Run(effect.Target, activation);
        TellTargets(activation);
        duel.Messages.Send(new Chained(activation.Link));
        duel.Events.Raise(DuelEvent.Chaining, activation.Card, activation.Cause);
        await Watch(isMidway: true);
    }

    private bool NeedsPermit(Activation activation) =>
        activation is { Effect: { Kind: EffectKind.Activation, Speed: > 1 }, Card.Location: CardLocation.SpellZone }
        && activation.Card.ArrivedInTurn == duel.Turn;

    /// <summary>Puts a spell or trap face-up on the field before its effect begins.</summary>
    private async Step PlayCard(Activation activation)
    {
        var card = activation.Card;
        if (card.IsIn(CardLocation.Hand))
        {
            var cause = new Cause(MoveReason.Rule, activation.Player, card);
            var zone = await duel.Summons.ZoneForSpell(card);
            duel.Do.MoveToZone(card, zone, CardPosition.FaceUpAttack, cause);
        }
        else if (card.IsFaceDown) duel.Do.Turn(card, CardPosition.FaceUpAttack);
        duel.Summons.OustFieldSpell(card);
        card.Set(CardStatus.Spent, !activation.Effect.CardStays);
        card.Set(CardStatus.IsScale, card.IsMonster);
        card.Set(CardStatus.BeingPlayed);
    }

    /// <summary>A card that stays on the field works from now on, and sees what happens from now on.</summary>
    private void BeginToWork(Card card)
    {
        if (!card.Has(CardStatus.BeingPlayed)) return;
        card.Set(CardStatus.BeingPlayed, false);
        card.Arrival = duel.Events.NextArrival();
        duel.NoteOpen(card);
    }

    private async Step CollectResponses()
    {
        var player = 1 - links[^1].Player;
        for (var passes = 0; passes < 2; player = 1 - player)
        {
            var response = await OfferResponse(player, Timing.None);
            if (response is null) passes++;
            else
            {
                await Add(response);
                passes = 0;
            }
        }
    }

    private async Step Resolve()
    {
        for (var i = links.Count - 1; i >= 0; i--)
        {
            var link = Solving = links[i];
            duel.Messages.Send(new ChainSolving(link.Link));
            var witnesses = duel.Events.Settle();
            duel.Events.Raise(DuelEvent.ChainSolving, link.Card, link.Cause, link.Link);
            await Watch();
            link.BeginSolving();
            var isStopped = IsStopped(link);
            var isInVain = isStopped || (link.NeedsItsCard && link.HasLostCard);
            if (!link.IsNegated && link.Effect.Kind == EffectKind.Activation) BeginToWork(link.Card);
            if (link.IsNegated)
            {
                duel.Messages.Send(new ChainNegated(link.Link));
                if (link.Effect is { Kind: EffectKind.Activation, CountsWhenNegated: false }) duel.Effects.TakeBackUse(link.Effect, link.Player, duel.Turn);
            }
            else if (isStopped) duel.Messages.Send(new ChainDisabled(link.Link));
            else if (!isInVain)
            {
                duel.Events.NextMoment(); // whatever it does, it comes after the last link
                var before = duel.Progress;
                await Run(link.Effect.Operation, link);
                if (duel.Progress == before) duel.Events.DropMoment();
            }
            duel.Messages.Send(new ChainSolved(link.Link));
            duel.Events.Raise(DuelEvent.ChainSolved, link.Card, link.Cause, link.Link, witnesses);
            if (!isInVain) duel.Events.Raise(DuelEvent.EffectResolved, link.Card, link.Cause, link.Link, witnesses);
            await Tidy();
        }
        Solving = null;
        duel.Messages.Send(GameMessage.ChainEnd);
        ClearAway();
    }

    /// <summary>Runs a part of an effect. A mistake in one costs that effect, never the duel.</summary>
    public async Step Run(Func<Activation, Step>? part, Activation activation)
    {
        if (part is null) return;
        if (nesting == MaxNesting)
        {
            duel.Report($"Effects that run within each other for ever were stopped at card {activation.Effect.Card?.Code}.");
            return;
        }
        nesting++;
        try
        {
            await part(activation);
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            duel.Report($"An effect of card {activation.Effect.Card?.Code} failed: {failure}");
        }
        if (--nesting == 0) duel.DeckSecrecy.EndEffectPart();
    }

    private void ClearAway()
    {
        using var spent = duel.Groups.Rent();
        foreach (var link in links)
        {
            if (link.Card.IsIn(CardLocation.SpellZone) && (link.Card.Has(CardStatus.Spent) || WasPlayedInVain(link))) spent.Add(link.Card);
            link.Dispose();
        }
        links.Clear();
        duel.DeckSecrecy.EndEffectPart();
        duel.Do.ClearAway(spent);
    }

    /// <summary>True if the card's activation was negated, or it is an equip spell that equips nothing. Then it does not stay.</summary>
    private static bool WasPlayedInVain(Activation link) =>
        link.Effect.Kind == EffectKind.Activation && link.Card.IsFaceUp && link.Reaches(link.Card)
        && (link.IsNegated || (link.Card.Printed.Is(CardType.Equip) && link.Card.EquippedTo is null));

    private void TellTargets(Activation activation)
    {
        activation.Remember();
        if (activation.Targets.Count == 0) return;
        Span<CardPlace> places = stackalloc CardPlace[activation.Targets.Count];
        for (var i = 0; i < places.Length; i++) places[i] = activation.Targets[i].Place;
        duel.Messages.Send(new BecomeTarget(places));
        duel.Events.Raise(DuelEvent.BecameTarget, activation.Targets, activation.Cause);
    }

    /// <summary>The link is negated, or its card's effects are. Of a card that only takes its place, nothing but the activation can be.</summary>
    public bool IsStopped(Activation link) => link.IsNegated || (link.Effect.Operation is not null && (link.IsDisabled || IsSilenced(link)));

    private bool IsSilenced(Activation link) => duel.Values.IsNegated(link.Card) && !duel.Values.Is(Change.LinksCannotBeNegated, link.Card);
}
