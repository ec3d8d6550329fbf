using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

internal sealed partial class Chain
{
    private readonly Stack<Activation> free = new();
    private readonly List<Activation> offers = [];

    /// <summary>Lists what the turn player can activate in an open main phase.</summary>
    public void ListOpen(int player, List<Effect> into)
    {
        into.Clear();
        foreach (var effect in duel.Effects.Open)
        {
            if (into.Count == Prompts.MaxOffers) return;
            if (effect.Event == DuelEvent.None && effect.Owner == player && IsUsable(effect, player, null, isOpen: true)) into.Add(effect);
        }
    }

    public void ListProcedures(int player, List<Effect> into)
    {
        into.Clear();
        foreach (var effect in duel.Effects.Procedures)
        {
            if (into.Count == Prompts.MaxOffers) return;
            if (effect.Owner == player && IsUsable(effect, player, null, isOpen: true) && !SharesAnEntry(effect, into)) into.Add(effect);
        }
    }

    /// <summary>The procedure that a listed entry stands for: where its card has others behind the same entry, the player is asked.</summary>
    public async Step<Effect> ChooseProcedure(Effect listed, int player)
    {
        foreach (var other in listed.Card!.Effects.ToArray())
        {
            if (other == listed || other.Question == ProcedureQuestion.None || !IsUsable(other, player, null, isOpen: true)) continue;
            if (await duel.Ask.OtherWay(player, other)) return other;
        }
        return listed;
    }

    private static bool SharesAnEntry(Effect procedure, List<Effect> listed)
    {
        if (procedure.Question == ProcedureQuestion.None) return false;
        foreach (var other in listed)
            if (other.Card == procedure.Card) return true;
        return false;
    }

    /// <summary>Lists what a player can activate between two attacks.</summary>
    public void ListFast(int player, List<Effect> into)
    {
        into.Clear();
        foreach (var effect in duel.Effects.Fast)
        {
            if (into.Count == Prompts.MaxOffers) return;
            if (effect.Event == DuelEvent.None && effect.Owner == player && IsUsable(effect, player, null, isOpen: false)) into.Add(effect);
        }
    }

    /// <summary>
    /// Triggers join the chain in this order: those that must, the turn player's and then the other player's; then those that
    /// may, in the same order. Each player orders their own.
    /// </summary>
    private async Step AddTriggers(Timing timing)
    {
        if (duel.Events.Current.Count == 0) return;
        for (var group = 0; group < 4; group++)
        {
            var player = group % 2 == 0 ? duel.TurnPlayer : 1 - duel.TurnPlayer;
            var isMandatory = group < 2;
            ListTriggers(player, isMandatory);
            if (offers.Count == 0) continue;
            if (!isMandatory) HintWindow(player, timing);
            if (isMandatory) await AddMandatory(player);
            else await AddChosen(player);
        }
    }

    private async Step AddMandatory(int player)
    {
        DropSpareCopies();
        await duel.Ask.SortChain(player, offers);
        while (offers.Count > 0)
        {
            var next = offers[0];
            offers.RemoveAt(0);
            await Add(next);
            DropImpossible();
        }
    }

    private async Step AddChosen(int player)
    {
        while (offers.Count > 0)
        {
            var alone = offers.Count == 1 ? 0 : offers.FindIndex(offer => offer.Effect.Description == Prompts.AlwaysAsked);
            var index = alone >= 0 ? alone : await duel.Ask.Chain(player, offers, offers.Count, Timing.None);
            if (index < 0) break;
            var chosen = offers[index];
            offers.RemoveAt(index);
            if (alone >= 0 && !await duel.Ask.UseEffect(player, chosen.Card, chosen.Effect.Description))
            {
                chosen.Dispose();
                continue;
            }
            await Add(chosen);
            DropImpossible();
        }
        ForgetOffers();
    }

    /// <summary>Offers to negate a summon that was declared: only what negates summons can answer. Everything else waits until it is complete.</summary>
    public async Step OfferToNegate(CardGroup summoned, Cause cause)
    {
        if (!duel.Effects.Listens(DuelEvent.Summoning)) return;
        declaration.Set(DuelEvent.Summoning, summoned[0].Controller, 0, cause, 0);
        foreach (var card in summoned)
        {
            declaration.Add(card);
            card.Set(CardStatus.IsDeclared);
        }
        await OfferFirstLink(Timing.Summoned);
        if (links.Count > 0) await Finish();
        declaration.Cards.Clear();
        foreach (var card in summoned) card.Set(CardStatus.IsDeclared, false);
    }

    /// <summary>Lets a player begin a chain in answer to what happened, the turn player first.</summary>
    private async Step OfferFirstLink(Timing timing)
    {
        for (var i = 0; i < 2 && links.Count == 0; i++)
        {
            var player = i == 0 ? duel.TurnPlayer : 1 - duel.TurnPlayer;
            if (await OfferResponse(player, timing) is { } response) await Add(response);
        }
    }

    private async Step<Activation?> OfferResponse(int player, Timing timing)
    {
        var special = ListResponses(player, timing);
        if (offers.Count == 0) return null;
        HintWindow(player, timing);
        var index = await duel.Ask.Chain(player, offers, special, timing);
        var chosen = index < 0 ? null : offers[index];
        if (chosen is not null) offers.RemoveAt(index);
        ForgetOffers();
        return chosen;
    }

    /// <summary>Returns how many of them answer just this moment.</summary>
    private int ListResponses(int player, Timing timing)
    {
        var special = 0;
        var slowest = links.Count == 0 ? 2 : Math.Max(2, links[^1].Effect.Speed);
        foreach (var effect in duel.Effects.Fast)
        {
            if (offers.Count == Prompts.MaxOffers) break;
            if (effect.Owner != player || effect.Speed < slowest || (IsSummonDeclared && links.Count == 0 && effect.Event != DuelEvent.Summoning)) continue;
            if (WouldRepeatItself(effect) || !CanRespond(effect, player, out var happening)) continue;
            offers.Add(Rent(effect, player, happening));
            if (WouldNegateOwnCard(effect)) continue;
            if (happening is not null || (links.Count > 0 ? AnswersOpponent(effect, player) : IsGoodTime(effect, player, timing))) special++;
        }
        if (special > 0) occasion.Asked |= 1 << player;
        return special;
    }

    /// <summary>
    /// True if the effect could be chained to itself forever, since it costs nothing and has no limit. Only one that answers each link may come again.
    /// </summary>
    private bool WouldRepeatItself(Effect effect)
    {
        if (effect.Cost is not null || effect.UsesPerTurn > 0 || effect.Event == DuelEvent.Chaining) return false;
        foreach (var link in links)
            if (link.Effect == effect) return true;
        return false;
    }

    /// <summary>True if the effect would negate what its player has just activated. That stays possible, but the moment does not call for it.</summary>
    private bool WouldNegateOwnCard(Effect effect) =>
        effect.Event == DuelEvent.Chaining && links[^1].Player == effect.Owner && (effect.Category & (int)EffectCategory.Negate) != 0;

    private void ListTriggers(int player, bool isMandatory)
    {
        foreach (var happening in duel.Events.Current)
        {
            if (duel.Effects.TriggersOf(happening.Event) is not { } triggers) continue;
            foreach (var effect in triggers)
            {
                if (offers.Count == Prompts.MaxOffers) return;
                if (effect.IsMandatory != isMandatory || effect.Owner != player || IsOffered(effect) || !happening.Concerns(effect)) continue;
                if (effect.CanMissItsTiming && happening.Moment < duel.Events.LastMoment) continue;
                if (happening.Event == DuelEvent.PhaseBegins && effect.PhaseOffered == happening.Moment) continue;
                if (!IsUsable(effect, player, happening, isOpen: false)) continue;
                offers.Add(Rent(effect, player, happening));
                if (happening.Event == DuelEvent.PhaseBegins) effect.PhaseOffered = happening.Moment;
            }
        }
    }

    /// <summary>True if the effect can be used now, with the event that it answers, if it needs one.</summary>
    private bool CanRespond(Effect effect, int player, out RaisedEvent? answered)
    {
        answered = null;
        if (effect.Event is DuelEvent.None or DuelEvent.Chaining or DuelEvent.Summoning)
        {
            if (effect.Event == DuelEvent.Chaining) answered = links.Count == 0 ? null : LastLinkAsHappening();
            else if (effect.Event == DuelEvent.Summoning) answered = IsSummonDeclared && links.Count == 0 ? declaration : null;
            return (answered is not null || effect.Event == DuelEvent.None) && IsUsable(effect, player, answered, isOpen: false);
        }
        foreach (var happening in duel.Events.Current)
        {
            if (!effect.ReactsTo(happening.Event) || !happening.Concerns(effect) || !IsUsable(effect, player, happening, isOpen: false)) continue;
            answered = happening;
            return true;
        }
        return false;
    }

    private readonly RaisedEvent lastLink = new();
    private readonly RaisedEvent declaration = new();

    private bool IsSummonDeclared => declaration.Cards.Count > 0;

    private RaisedEvent LastLinkAsHappening()
    {
        lastLink.Set(DuelEvent.Chaining, links[^1].Player, links.Count, links[^1].Cause, 0);
        lastLink.Add(links[^1].Card);
        return lastLink;
    }

    private bool IsOffered(Effect effect)
    {
        foreach (var offer in offers)
            if (offer.Effect == effect) return true;
        return false;
    }

    /// <summary>Removes all but one copy of an effect that a name has once a turn, so that nobody orders what cannot be used anyway.</summary>
    private void DropSpareCopies()
    {
        for (var i = offers.Count - 1; i > 0; i--)
        {
            if (!IsSpareCopy(i)) continue;
            offers[i].Dispose();
            offers.RemoveAt(i);
        }
    }

    private bool IsSpareCopy(int index)
    {
        var (effect, happening) = (offers[index].Effect, offers[index].Event);
        if (effect.SharedUseKey == 0 || effect.UsesPerTurn != 1) return false;
        for (var i = 0; i < index; i++)
        {
            var other = offers[i].Effect;
            if (offers[i].Event == happening && other.SharedUseKey == effect.SharedUseKey && other.Description == effect.Description) return true;
        }
        return false;
    }

    /// <summary>Removes the offers that have become impossible, as by a cost that was just paid.</summary>
    private void DropImpossible()
    {
        for (var i = offers.Count - 1; i >= 0; i--)
        {
            if (IsUsable(offers[i].Effect, offers[i].Player, offers[i].Event, isOpen: false)) continue;
            offers[i].Effect.PhaseOffered = 0; // it may become possible again
            offers[i].Dispose();
            offers.RemoveAt(i);
        }
    }

    private void ForgetOffers()
    {
        foreach (var offer in offers) offer.Dispose();
        offers.Clear();
    }

    private bool IsUsable(Effect effect, int player, RaisedEvent? happening, bool isOpen)
    {
        var card = effect.Card; // null for an effect that stays on a player
        if (card is not null && !IsInPlace(effect, card, happening?.Event ?? effect.Event)) return false; // first, since most cards lie in a deck
        if (!duel.Effects.HasUsesLeft(effect, player, duel.Turn)) return false;
        if (card is not null && !IsReady(effect, card, player, isOpen)) return false;
        if (effect.NeedsOnlyLevels && duel.Summons.CanTakeZone(card!, player, player)) return true;
        using var use = Rent(effect, player, happening);
        return Holds(effect.Condition, use) && Holds(effect.Possible, use);
    }

    /// <summary>True if neither the moment nor anything on the field forbids the use of an effect whose card is in its place.</summary>
    private bool IsReady(Effect effect, Card card, int player, bool isOpen)
    {
        if (duel.IsDamageStep && effect.Kind is not (EffectKind.Trigger or EffectKind.Watcher) && !FitsDamageStep(effect)) return false;
        if (card.IsAsleep && !effect.IsPassing) return false;
        if (effect.Kind == EffectKind.Activation && !CanPlay(effect, card, player, isOpen)) return false;
        if (effect.Kind == EffectKind.SummonProcedure && !HasRoom(effect, card, player)) return false;
        if (effect.MinMonsters > 0 && duel.CountCards(player, CardLocation.MonsterZone) < effect.MinMonsters) return false;
        return HasLevels(effect, card, player) && !IsForbidden(effect, card, player); // these can take a script, so they come last
    }

    /// <summary>
    /// True if the effect can be used in the damage step. What answers an activation always can; what changes attack or defence only until they are compared.
    /// </summary>
    private bool FitsDamageStep(Effect effect) =>
        effect.Speed == 3 || effect.Event == DuelEvent.Chaining
        || (effect.WorksInDamageStep && (effect.Event != DuelEvent.None || !duel.IsDamageCalculated));

    /// <summary>True if there is a zone for the summon. A procedure with an operation of its own, as scales have, counts the zones itself.</summary>
    private bool HasRoom(Effect procedure, Card card, int player) =>
        procedure.CostMakesRoom || procedure.Operation is not null || duel.Summons.HasRoomFor(card, procedure.SummonsToOther ? 1 - player : player);

    /// <summary>True if the effect may not be used now. Only activations can be forbidden as such. Scales ask for each monster that they summon.</summary>
    private bool IsForbidden(Effect effect, Card card, int player) => effect.Kind switch
    {
        EffectKind.Watcher => effect.Range != 0 && !effect.IsPassing && duel.Values.IsNegated(card),
        EffectKind.SummonProcedure => effect.Operation is null && IsSummonForbidden(effect, card, player),
        EffectKind.Activation when card.IsMonster && card.IsIn(CardLocation.Hand) => IsForbiddenAsScale(card, player),
        _ => duel.Values.Forbids(Change.CannotActivate, player, card),
    };

    /// <summary>True if the summon stays forbidden, whichever monsters its cost takes from the field.</summary>
    private bool IsSummonForbidden(Effect procedure, Card card, int player)
    {
        if (!duel.Values.Forbids(Change.CannotSpecialSummon, player, card)) return false;
        if (!procedure.CostMakesRoom) return true;
        using var leaving = duel.Groups.Rent();
        for (var side = 0; side < 2; side++)
            foreach (var monster in duel.Table[side].Monsters)
                if (monster is not null) leaving.Add(monster);
        return duel.Values.Forbids(Change.CannotSpecialSummon, player, card, leaving);
    }

    /// <summary>True if the card cannot be activated as a scale. What forbids spells has to see one, so the card counts as a scale meanwhile.</summary>
    private bool IsForbiddenAsScale(Card card, int player)
    {
        card.Set(CardStatus.IsScale);
        var isForbidden = duel.Values.Forbids(Change.CannotActivate, player, card);
        card.Set(CardStatus.IsScale, false);
        return isForbidden;
    }

    /// <summary>True if there is no condition or it is met. One that throws an exception is not met.</summary>
    public bool Holds(Func<Activation, bool>? condition, Activation activation)
    {
        if (condition is null) return true;
        try
        {
            return condition(activation);
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            duel.Report($"A condition of card {activation.Effect.Card?.Code} failed: {failure}");
            return false;
        }
    }

    /// <summary>
    /// True if the card lies where its effect works. One that reacts to its own card follows it, unless that was summoned: then it has to be there still.
    /// </summary>
    private static bool IsInPlace(Effect effect, Card card, DuelEvent what)
    {
        if (effect.Kind == EffectKind.Activation) return card.IsIn(CardLocation.Hand | CardLocation.SpellZone);
        if (effect.Range != 0) return card.IsIn(effect.Range) && !card.IsCovered && !card.Has(CardStatus.Unready);
        if (effect.OnlyOwnCard && IsSummon(what) && !card.IsIn(CardLocation.MonsterZone)) return false;
        if (effect.Kind == EffectKind.Watcher) return true;
        if (effect.Kind == EffectKind.Trigger && (IsPutAway(card) || (card.Holder is not null && what != DuelEvent.UsedAsMaterial))) return false;
        return !card.IsCovered || (card.IsOnField && !IsSummon(what));
    }

    private static bool IsSummon(DuelEvent what) => what is DuelEvent.NormalSummoned or DuelEvent.SpecialSummoned or DuelEvent.FlipSummoned;

    private static bool IsPutAway(Card card) => card.IsIn(CardLocation.Deck) || (card.IsIn(CardLocation.Extra) && card.IsFaceDown);

    /// <summary>Traps and set quick-play spells wait a turn; only quick-play spells are played from the hand in response.</summary>
    private bool CanPlay(Effect effect, Card card, int player, bool isOpen)
    {
        if (card.IsIn(CardLocation.Hand) && card.IsMonster) return isOpen && Scales.FreeZones(duel, player) != 0;
        if (card.IsIn(CardLocation.Hand))
        {
            var isItsTime = card.Printed.Is(CardType.Spell) && player == duel.TurnPlayer && (isOpen || effect.Speed > 1);
            return (isItsTime || (effect.Speed > 1 && duel.Values.Is(Change.PlayedFromHand, card))) && duel.Summons.CanSetSpell(card);
        }
        if (!card.IsFaceDown) return false;
        return effect.Speed < 2 ? isOpen : card.ArrivedInTurn < duel.Turn || FindPermit(card, player) is not null;
    }

    /// <summary>What lets a card be used in the turn in which it was set. One without cost or limit comes first.</summary>
    private Effect? FindPermit(Card card, int player)
    {
        if (duel.Effects.ThatChange(Change.UsableWhenSet) is not { } permits) return null;
        Effect? found = null;
        foreach (var permit in permits)
        {
            if (!duel.Effects.HasUsesLeft(permit, player, duel.Turn) || !duel.Values.Applies(permit, card)) continue;
            using var use = Rent(permit, player);
            if (!Holds(permit.Possible, use)) continue;
            if (permit.Cost is null && permit.UsesPerTurn == 0) return permit;
            found ??= permit;
        }
        return found;
    }

    /// <summary>Lends an activation: for a link of the chain, to ask what would be possible, or for an effect that needs no chain.</summary>
    public Activation Rent(Effect effect, int player, RaisedEvent? happening = null) =>
        (free.TryPop(out var activation) ? activation : new Activation(duel, free)).Of(effect, player, happening);
}
