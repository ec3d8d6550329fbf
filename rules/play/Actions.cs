using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>Everything that can be done to cards and players, by the rules and by effects alike.</summary>
internal sealed partial class Actions(ManagedDuel duel)
{
    private const CardLocation Destructible = CardLocation.Onfield | CardLocation.Hand;

    private Table Table => duel.Table;

    private MessageQueue Messages => duel.Messages;

    private EventQueue EventQueue => duel.Events;

    /// <summary>Draws as many cards as there are. Players who draw from an empty deck lose when the duel looks for winners next.</summary>
    public void Draw(int player, int count, in Cause cause)
    {
        var side = Table[player];
        duel.DeckSecrecy.ShuffleSearched();
        EventQueue.NextMoment();
        if (count > side.Deck.Count) side.IsDeckedOut = true;
        count = Math.Min(count, side.Deck.Count);
        if (count <= 0) return;

        Span<int> codes = stackalloc int[count];
        for (var i = 0; i < count; i++)
        {
            var card = side.Deck[^1];
            codes[i] = card.Code;
            Relocate(card, player, CardLocation.Hand, CardPosition.FaceDownDefence, cause.With(MoveReason.Draw));
        }
        Messages.Send(new Draw(player, codes));
        TellTop(player);
        EventQueue.Raise(DuelEvent.Drawn, player, cause, count);
    }

    public void ShuffleDeck(int player)
    {
        Table.Shuffle(Table[player].Deck, duel.Random);
        duel.DeckSecrecy.NoteShuffled(player);
        Messages.Send(new ShuffleDeck(player));
        TellTop(player);
    }

    /// <summary>Ends the batch, so that the host can tell of the cards in their new order.</summary>
    public async Step ShuffleHand(int player)
    {
        MixHand(player);
        await duel.EndOfBatch();
    }

    /// <summary>Sends cards to their owners' graveyards, all at once.</summary>
    public void SendToGrave(CardGroup cards, in Cause cause)
    {
        EventQueue.NextMoment();
        SendAll(cards, CardLocation.Grave, CardPosition.FaceUpAttack, cause, DuelEvent.SentToGrave);
    }

    public void SendToGrave(Card card, in Cause cause)
    {
        using var one = duel.Groups.Rent(card);
        SendToGrave(one, cause);
    }

    /// <summary>Sends activated cards that do not stay to the graveyard by rule, which does not count as the last thing that happened.</summary>
    public void ClearAway(CardGroup cards) =>
        SendAll(cards, CardLocation.Grave, CardPosition.FaceUpAttack, Cause.Rule(duel.TurnPlayer), DuelEvent.SentToGrave);

    public void Banish(CardGroup cards, in Cause cause, CardPosition position = CardPosition.FaceUpAttack)
    {
        EventQueue.NextMoment();
        SendAll(cards, CardLocation.Removed, position, cause, DuelEvent.Banished);
    }

    public void SendToHand(CardGroup cards, in Cause cause)
    {
        EventQueue.NextMoment();
        SendAll(cards, CardLocation.Hand, CardPosition.FaceDownDefence, cause, DuelEvent.SentToHand);
    }

    /// <summary>Puts pendulum monsters into the extra deck, face-up.</summary>
    public void SendToExtra(CardGroup cards, in Cause cause)
    {
        EventQueue.NextMoment();
        SendAll(cards, CardLocation.Extra, CardPosition.FaceUpAttack, cause, DuelEvent.SentToDeck);
    }

    public void SendToDeck(CardGroup cards, in Cause cause, bool atBottom = false)
    {
        EventQueue.NextMoment();
        SendAll(cards, CardLocation.Deck, CardPosition.FaceDownDefence, cause, DuelEvent.SentToDeck, atBottom);
    }

    public void Discard(CardGroup cards, in Cause cause)
    {
        var discarding = cause.With(MoveReason.Discard);
        SendToGrave(cards, discarding);
        EventQueue.Raise(DuelEvent.Discarded, cards, discarding);
    }

    /// <summary>Destroys cards, which must be on the field or in a hand. Returns the number of those that could not escape.</summary>
    public async Step<int> Destroy(CardGroup cards, Cause cause)
    {
        using var doomed = duel.Groups.Rent();
        foreach (var card in cards)
            if (card.IsIn(Destructible) && (cause.Is(MoveReason.Rule) || !IsShielded(card, cause))) doomed.Add(card);
        if (!cause.Is(MoveReason.Rule)) await OfferToReplace(doomed, isInPlace: cause.Is(MoveReason.Replace));
        DestroyDoomed(doomed, cause);
        return doomed.Count;
    }

    /// <summary>Destroys cards that nothing can save any more.</summary>
    public void DestroyDoomed(CardGroup doomed, in Cause cause)
    {
        var destroying = cause.With(MoveReason.Destroy);
        SendToGrave(doomed, destroying);
        EventQueue.Raise(DuelEvent.Destroyed, doomed, destroying);
    }

    public void Release(CardGroup cards, in Cause cause)
    {
        var releasing = cause.With(MoveReason.Release);
        SendToGrave(cards, releasing);
        EventQueue.Raise(DuelEvent.Released, cards, releasing);
    }

    public void Damage(int player, int amount, in Cause cause)
    {
        if (amount <= 0) return;
        EventQueue.NextMoment();
        Table[player].LifePoints = Math.Max(0, Table[player].LifePoints - amount);
        Messages.Send(new Damage(player, amount));
        EventQueue.Raise(cause.Is(MoveReason.Battle) ? DuelEvent.BattleDamage : DuelEvent.Damaged, player, cause, amount);
    }

    public void Recover(int player, int amount, in Cause cause)
    {
        if (amount <= 0) return;
        EventQueue.NextMoment();
        Table[player].LifePoints = (int)Math.Min(int.MaxValue, (long)Table[player].LifePoints + amount);
        Messages.Send(new Recover(player, amount));
        EventQueue.Raise(DuelEvent.Recovered, player, cause, amount);
    }

    public void PayLife(int player, int amount, in Cause cause)
    {
        Table[player].LifePoints = Math.Max(0, Table[player].LifePoints - amount);
        Messages.Send(new PayLpCost(player, amount));
        EventQueue.Raise(DuelEvent.LifePaid, player, cause, amount);
    }

    public void SetLife(int player, int lifePoints)
    {
        Table[player].LifePoints = lifePoints;
        Messages.Send(new LpUpdate(player, lifePoints));
    }

    /// <summary>Turns a card. False if it lies like that already, or cannot be turned face-down.</summary>
    /// <param name="withLast">It turns together with the card that was turned last.</param>
    public bool ChangePosition(Card card, CardPosition position, in Cause cause, bool withLast = false)
    {
        var staysOpen = card.IsTrapMonster || card.Printed.Is(CardType.Token | CardType.Link);
        if (card.Position == position || (staysOpen && (position & CardPosition.FaceUp) == 0)) return false;
        if (!withLast) EventQueue.NextMoment();
        var wasFaceDown = card.IsFaceDown;
        Turn(card, position);
        EventQueue.Raise(DuelEvent.PositionChanged, card, cause);
        if (wasFaceDown && card.IsFaceUp) EventQueue.Raise(DuelEvent.Flipped, card, cause);
        return true;
    }

    public void AddCounters(Card card, int type, int count, in Cause cause)
    {
        if (!card.IsOnField) return;
        SetCounters(card, type, card.CountersOf(type) + count);
        Messages.Send(new AddCounter(type, card.Place, count));
        EventQueue.Raise(DuelEvent.CounterAdded, card, cause, type);
    }

    public void RemoveCounters(Card card, int type, int count, in Cause cause)
    {
        SetCounters(card, type, card.CountersOf(type) - count);
        Messages.Send(new RemoveCounter(type, card.Place, count));
        EventQueue.Raise(DuelEvent.CounterRemoved, card, cause, type);
    }

    public void Equip(Card equipment, Card bearer)
    {
        equipment.EquippedTo?.Equipment.Remove(equipment);
        duel.Orphans.Remove(equipment);
        equipment.EquippedTo = bearer;
        bearer.Equipment.Add(equipment);
        Messages.Send(new Equip(equipment.Place, bearer.Place));
        EventQueue.Raise(DuelEvent.Equipped, equipment, new Cause(MoveReason.Effect, equipment.Controller, equipment));
    }

    /// <summary>Lets the card keep a lasting target while both lie where they are.</summary>
    public void KeepTarget(Card card, Card target)
    {
        if (!card.IsOnField || !target.IsOnField || card.LastingTargets.Contains(target)) return;
        card.LastingTargets.Add(target);
        Messages.Send(new CardTarget(card.Place, target.Place));
    }

    public void DropTarget(Card card, Card target)
    {
        if (card.LastingTargets.Remove(target)) Messages.Send(new CancelTarget(card.Place, target.Place));
    }

    /// <summary>Removes all lasting targets of the card, and the card from those of others.</summary>
    private void ReleaseTargets(Card card)
    {
        for (var i = card.LastingTargets.Count - 1; i >= 0; i--) DropTarget(card, card.LastingTargets[i]);
        for (var player = 0; player < 2; player++)
        {
            foreach (var holder in Table[player].Monsters)
                if (holder is not null) DropTarget(holder, card);
            foreach (var holder in Table[player].Spells)
                if (holder is not null) DropTarget(holder, card);
        }
    }

    /// <summary>Turns a card without any effect taking notice.</summary>
    public void Turn(Card card, CardPosition position)
    {
        Messages.Send(new PosChange(card.Code, card.Place, position));
        var wasFaceUp = card.IsFaceUp;
        card.Position = position;
        if (card.IsFaceUp == wasFaceUp) return;
        if (card.IsFaceUp) duel.NoteOpen(card);
        else Cover(card);
    }

    /// <summary>Makes a card that is turned face-down forget what was done to it, as if it had left. It has attacked and moved all the same.</summary>
    private void Cover(Card card)
    {
        card.IsFollowed = true;
        card.Renew();
        ReleaseEquipment(card);
        ReleaseTargets(card);
        ReopenZonesOf(card);
        duel.Effects.Leaves(card);
    }

    /// <summary>Lets a team's partner take over, with their own deck, hand and extra deck.</summary>
    public async Step TagIn(int player)
    {
        Table.TagIn(player);
        TellTagSwap(player);
        await duel.EndOfBatch();
    }

    private static void SetCounters(Card card, int type, int count)
    {
        card.Counters.RemoveAll(counters => counters.Type == type);
        if (count > 0) card.Counters.Add(new Counters(type, count));
    }

    private bool IsShielded(Card card, in Cause cause) =>
        duel.Values.IsSafe(cause.Is(MoveReason.Battle) ? Change.CannotBeDestroyedByBattle : Change.CannotBeDestroyedByEffect, card, cause.Card, cause.Player);

    /// <summary>Effects may do something else in place of a destruction, but not with another card that is destroyed at the same time.</summary>
    /// <param name="isInPlace">These fall in place of others. Nobody is asked to save them in turn.</param>
    private async Step OfferToReplace(CardGroup doomed, bool isInPlace)
    {
        if (duel.Effects.ThatChange(Change.ReplacesDestruction) is not { Count: > 0 } list) return;
        using var asked = duel.Groups.Rent();
        asked.AddAll(doomed);
        foreach (var card in asked) card.Set(CardStatus.Doomed);
        for (var i = 0; i < asked.Count; i++)
        {
            foreach (var effect in list.ToArray())
                if ((effect.IsMandatory || !isInPlace) && duel.Values.Applies(effect, asked[i]) && await Replaces(effect, asked[i]))
                {
                    doomed.Remove(asked[i]);
                    asked[i].Set(CardStatus.Doomed, false);
                    break;
                }
        }
        foreach (var card in asked)
        {
            card.Set(CardStatus.Doomed, false);
            if (!card.IsIn(Destructible)) doomed.Remove(card); // what saved another one took it away
        }
    }

    private async Step<bool> Replaces(Effect effect, Card card)
    {
        var player = effect.Owner;
        using var use = duel.Chain.Rent(effect, player);
        use.Targets.Add(card);
        use.Remember();
        if (!duel.Effects.HasUsesLeft(effect, player, duel.Turn) || !duel.Chain.Holds(effect.Possible, use)) return false;
        if (!effect.IsMandatory) duel.Ask.Mention(player, card);
        var isWanted = effect.IsMandatory || (effect.Question == ProcedureQuestion.YesNo
            ? await duel.Ask.YesNo(player, effect.Description)
            : await duel.Ask.UseEffect(player, effect.Card!, effect.Description));
        if (!isWanted) return false;
        duel.Effects.CountUse(effect, player, duel.Turn);
        await duel.Chain.Run(effect.Operation, use);
        return true;
    }

    private void MixHand(int player)
    {
        var hand = Table[player].Hand;
        Table.Shuffle(hand, duel.Random);
        Messages.Send(new ShuffleHand(player, Codes(hand, stackalloc int[hand.Count])));
    }

    private void TellTagSwap(int player)
    {
        var side = Table[player];
        var faceUp = 0;
        foreach (var card in side.Extra)
            if (card.IsFaceUp) faceUp++;
        var hand = Codes(side.Hand, stackalloc int[side.Hand.Count]);
        var extra = Codes(side.Extra, stackalloc int[side.Extra.Count]);
        Messages.Send(new TagSwap(player, side.Deck.Count, faceUp, side.Deck.Count == 0 ? 0 : side.Deck[^1].Code, hand, extra));
    }

    private static ReadOnlySpan<int> Codes(List<Card> cards, Span<int> into)
    {
        for (var i = 0; i < into.Length; i++) into[i] = cards[i].Code;
        return into;
    }
}
