using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>Everything that can be done to cards and players, by the rules and by effects alike.</summary>
internal sealed partial class Actions(ManagedDuel duel)
{
    private Table Table => duel.Table;

    private Speech Say => duel.Say;

    private Happenings Happenings => duel.Happenings;

    /// <summary>Draws what is there. Whoever draws from an empty deck loses when the duel looks for winners next.</summary>
    public void Draw(int player, int count, in Cause cause)
    {
        var side = Table[player];
        Happenings.NextMoment();
        if (count > side.Deck.Count) side.IsDeckedOut = true;
        count = Math.Min(count, side.Deck.Count);
        if (count == 0) return;

        Span<int> codes = stackalloc int[count];
        for (var i = 0; i < count; i++)
        {
            var card = side.Deck[^1];
            codes[i] = card.Code;
            Relocate(card, player, CardLocation.Hand, CardPosition.FaceDownDefence, cause.With(MoveReason.Draw));
        }
        Say.Tell(new Draw(player, codes));
        Happenings.Raise(DuelEvent.Drawn, player, cause, count);
    }

    public void ShuffleDeck(int player)
    {
        Table.Shuffle(Table[player].Deck, duel.Random);
        Say.Tell(new ShuffleDeck(player));
    }

    /// <summary>Ends the batch, so that the host can tell of the cards in their new order.</summary>
    public async Step ShuffleHand(int player)
    {
        var hand = Table[player].Hand;
        Table.Shuffle(hand, duel.Random);
        TellShuffledHand(player, hand);
        await duel.EndOfBatch();
    }

    /// <summary>An activated card that does not stay leaves by rule, unnoticed by effects that wait for the last thing to happen.</summary>
    public void ClearAway(Card card)
    {
        var cause = Cause.Rule(card.Controller);
        Send(card, CardLocation.Grave, CardPosition.FaceUpAttack, cause);
        Happenings.Raise(DuelEvent.SentToGrave, card, cause);
    }

    /// <summary>Sends cards to their owners' graveyards, all at once.</summary>
    public void SendToGrave(CardGroup cards, in Cause cause)
    {
        Happenings.NextMoment();
        foreach (var card in cards) Send(card, CardLocation.Grave, CardPosition.FaceUpAttack, cause);
        Happenings.Raise(DuelEvent.SentToGrave, cards, cause);
    }

    public void SendToGrave(Card card, in Cause cause)
    {
        using var one = duel.Groups.Rent(card);
        SendToGrave(one, cause);
    }

    public void Banish(CardGroup cards, in Cause cause, CardPosition position = CardPosition.FaceUpAttack)
    {
        Happenings.NextMoment();
        foreach (var card in cards) Send(card, CardLocation.Removed, position, cause);
        Happenings.Raise(DuelEvent.Banished, cards, cause);
    }

    public void SendToHand(CardGroup cards, in Cause cause)
    {
        Happenings.NextMoment();
        foreach (var card in cards) Send(card, CardLocation.Hand, CardPosition.FaceDownDefence, cause);
        Happenings.Raise(DuelEvent.SentToHand, cards, cause);
    }

    public void SendToDeck(CardGroup cards, in Cause cause, bool atBottom = false)
    {
        Happenings.NextMoment();
        foreach (var card in cards) Send(card, CardLocation.Deck, CardPosition.FaceDownDefence, cause, atBottom);
        Happenings.Raise(DuelEvent.SentToDeck, cards, cause);
    }

    public void Discard(CardGroup cards, in Cause cause)
    {
        var discarding = cause.With(MoveReason.Discard);
        SendToGrave(cards, discarding);
        Happenings.Raise(DuelEvent.Discarded, cards, discarding);
    }

    /// <summary>Gives the number of cards that could not escape.</summary>
    public int Destroy(CardGroup cards, in Cause cause)
    {
        using var doomed = duel.Groups.Rent();
        var isShielded = cause.Is(MoveReason.Battle) ? Change.CannotBeDestroyedByBattle : Change.CannotBeDestroyedByEffect;
        foreach (var card in cards)
            if (cause.Is(MoveReason.Rule) || !duel.Values.Is(isShielded, card)) doomed.Add(card);

        var destroying = cause.With(MoveReason.Destroy);
        SendToGrave(doomed, destroying);
        Happenings.Raise(DuelEvent.Destroyed, doomed, destroying);
        return doomed.Count;
    }

    public void Release(CardGroup cards, in Cause cause)
    {
        var releasing = cause.With(MoveReason.Release);
        SendToGrave(cards, releasing);
        Happenings.Raise(DuelEvent.Released, cards, releasing);
    }

    public void Damage(int player, int amount, in Cause cause)
    {
        if (amount <= 0) return;
        Happenings.NextMoment();
        Table[player].LifePoints = Math.Max(0, Table[player].LifePoints - amount);
        Say.Tell(new Damage(player, amount));
        Happenings.Raise(cause.Is(MoveReason.Battle) ? DuelEvent.BattleDamage : DuelEvent.Damaged, player, cause, amount);
    }

    public void Recover(int player, int amount, in Cause cause)
    {
        if (amount <= 0) return;
        Happenings.NextMoment();
        Table[player].LifePoints += amount;
        Say.Tell(new Recover(player, amount));
        Happenings.Raise(DuelEvent.Recovered, player, cause, amount);
    }

    public void PayLife(int player, int amount, in Cause cause)
    {
        Table[player].LifePoints = Math.Max(0, Table[player].LifePoints - amount);
        Say.Tell(new PayLpCost(player, amount));
        Happenings.Raise(DuelEvent.LifePaid, player, cause, amount);
    }

    public void SetLife(int player, int lifePoints)
    {
        Table[player].LifePoints = lifePoints;
        Say.Tell(new LpUpdate(player, lifePoints));
    }

    public void ChangePosition(Card card, CardPosition position, in Cause cause)
    {
        if (card.Position == position) return;
        Happenings.NextMoment();
        var wasFaceDown = card.IsFaceDown;
        Say.Tell(new PosChange(card.Code, card.Place, position));
        card.Position = position;
        Happenings.Raise(DuelEvent.PositionChanged, card, cause);
        if (wasFaceDown && card.IsFaceUp) Happenings.Raise(DuelEvent.Flipped, card, cause);
    }

    private void TellShuffledHand(int player, List<Card> hand)
    {
        Span<int> codes = stackalloc int[hand.Count];
        for (var i = 0; i < codes.Length; i++) codes[i] = hand[i].Code;
        Say.Tell(new ShuffleHand(player, codes));
    }
}
