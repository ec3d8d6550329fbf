using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <content>What happens to whole piles and to several cards that change places with each other.</content>
internal sealed partial class Actions
{
    /// <summary>Decks lie face-up with their bottom on top, so everybody sees what comes next.</summary>
    private bool areDecksReversed;

    /// <summary>Turns the decks if an effect that does so has begun or ended.</summary>
    public void UpdateDecks()
    {
        if (duel.Values.Is(Change.ReversesDecks, 0) == areDecksReversed) return;
        areDecksReversed = !areDecksReversed;
        for (var player = 0; player < 2; player++)
        {
            Table.Reverse(Table[player].Deck);
            if (Table[player].Partner is { } partner) Table.Reverse(partner.Deck);
        }
        Messages.Send(GameMessage.ReverseDeck);
        for (var player = 0; player < 2; player++) TellTop(player);
    }

    /// <summary>Exchanges a player's graveyard and deck. Monsters of the extra deck return there.</summary>
    public void ExchangeDeckAndGrave(int player)
    {
        EventQueue.NextMoment();
        Messages.Send(new SwapGraveDeck(player));
        Table.ExchangeDeckAndGrave(player);
        ShuffleDeck(player);
    }

    public void ShuffleExtra(int player)
    {
        using var hidden = duel.Groups.Rent();
        Table.Shuffle(Table[player].Extra, duel.Random);
        Table.PutFaceUpOnTop(Table[player].Extra);
        foreach (var card in Table[player].Extra)
            if (card.IsFaceDown) hidden.Add(card);
        Span<int> codes = stackalloc int[hidden.Count];
        for (var i = 0; i < codes.Length; i++) codes[i] = hidden[i].Code;
        Messages.Send(new ShuffleExtra(player, codes));
    }

    /// <summary>Mixes face-down cards of one player that lie in zones of one kind, so that nobody knows which is which.</summary>
    public void ShuffleSetCards(CardGroup cards)
    {
        Span<CardPlace> before = stackalloc CardPlace[cards.Count], after = stackalloc CardPlace[cards.Count];
        Span<int> zones = stackalloc int[cards.Count];
        for (var i = 0; i < zones.Length; i++) (before[i], zones[i]) = (cards[i].Place, cards[i].Sequence);
        duel.Random.Shuffle(zones);
        var (player, location) = (cards[0].Controller, cards[0].Location);
        foreach (var card in cards) Table.Lift(card);
        for (var i = 0; i < zones.Length; i++)
        {
            cards[i].IsFollowed = false;
            Table.PutInZone(cards[i], player, location, zones[i]);
            after[i] = cards[i].Place;
        }
        Messages.Send(new ShuffleSetCard(location, before, after));
    }

    /// <summary>
    /// Lets two monsters of different players take each other's zones. An extra zone is not passed on, so who should get one needs a free main zone. False if
    /// there is none.
    /// </summary>
    public async Step<bool> SwapControl(Card first, Card second, Cause cause)
    {
        if (first.Sequence >= Side.MainZones) (first, second) = (second, first);
        if (second.Sequence >= Side.MainZones) return await SwapFromExtraZone(first, second, cause);
        EventQueue.NextMoment();
        (first.Lender, second.Lender) = (null, null);
        Messages.Send(new Swap(first.Code, first.Place, second.Code, second.Place));
        var (one, other) = (first.Place, second.Place);
        first.IsFollowed = second.IsFollowed = true;
        Table.Lift(first);
        Table.Lift(second);
        Table.PutInZone(first, other.Controller, other.Location, other.Sequence);
        Table.PutInZone(second, one.Controller, one.Location, one.Sequence);
        EventQueue.Raise(DuelEvent.ControlChanged, first, cause);
        EventQueue.Raise(DuelEvent.ControlChanged, second, cause);
        return true;
    }

    private async Step<bool> SwapFromExtraZone(Card first, Card extra, Cause cause)
    {
        using var leaving = duel.Groups.Rent(first);
        if (Zones.FreeMainMonsters(Table[extra.Controller]) == 0 || Zones.FreeMainMonsters(Table[first.Controller], leaving) == 0) return false;
        var other = first.Controller;
        return await TakeControl(first, extra.Controller, cause) && await TakeControl(extra, other, cause);
    }

    private void TellTop(int player)
    {
        if (!areDecksReversed || Table[player].Deck.Count == 0) return;
        var top = Table[player].Deck[^1];
        top.IsFollowed = true;
        Messages.Send(new DeckTop(player, 0, top.Code));
    }
}
