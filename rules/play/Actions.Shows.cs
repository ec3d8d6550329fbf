using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <content>What is shown to players, and what chance decides.</content>
internal sealed partial class Actions
{
    private const int TextsPerCard = 16;

    private readonly List<(int Player, int Description, int LastTurn)> playerHints = [];

    /// <summary>Tells of something that lies on a player, for so many turns with this one; 0 until it is removed.</summary>
    public void AddPlayerHint(int player, int description, int turns)
    {
        playerHints.Add((player, description, turns == 0 ? int.MaxValue : duel.Turn + turns - 1));
        Messages.Send(new PlayerHint(player, PlayerHintType.DescAdd, description));
    }

    /// <summary>Tells of an effect that stays on players for a turn or two: their screens list its card meanwhile.</summary>
    /// <param name="players">1 for the effect's own player, 2 for the other one, 3 for both.</param>
    public void ShowLasting(Effect effect, int players)
    {
        if (effect is not { Card: null, Source: { } source, LastTurn: > 0 }) return;
        var description = effect.Description > 0 ? effect.Description : source.Code * TextsPerCard;
        for (var side = 0; side < 2; side++)
        {
            var player = effect.Player ^ side;
            if ((players >> side & 1) == 0) continue;
            var shown = playerHints.FindIndex(hint => hint.Player == player && hint.Description == description);
            if (shown < 0) AddPlayerHint(player, description, effect.LastTurn - duel.Turn + 1);
            else playerHints[shown] = (player, description, Math.Max(playerHints[shown].LastTurn, effect.LastTurn));
        }
    }

    public void RemovePlayerHint(int player, int description)
    {
        if (playerHints.FindIndex(hint => hint.Player == player && hint.Description == description) is >= 0 and var index) RemovePlayerHintAt(index);
    }

    /// <summary>Takes back the hints that end with this turn.</summary>
    public void EndPlayerHints()
    {
        for (var i = playerHints.Count - 1; i >= 0; i--)
            if (playerHints[i].LastTurn <= duel.Turn) RemovePlayerHintAt(i);
    }

    private void RemovePlayerHintAt(int index)
    {
        Messages.Send(new PlayerHint(playerHints[index].Player, PlayerHintType.DescRemove, playerHints[index].Description));
        playerHints.RemoveAt(index);
    }

    public void Reveal(CardGroup cards, int toPlayer)
    {
        duel.DeckSecrecy.NoteShown(cards);
        var isSeenByAll = true;
        foreach (var card in cards) isSeenByAll &= !card.IsIn(CardLocation.Deck); // whoever looks into a deck does so alone
        foreach (var card in cards) card.IsFollowed |= isSeenByAll || card.Controller != toPlayer;
        if (cards.Count > 0) Messages.Send(new ConfirmCards(toPlayer, List(cards, stackalloc ListedCard[cards.Count])));
    }

    /// <summary>Players see which cards are meant.</summary>
    public void Point(CardGroup cards)
    {
        Span<CardPlace> places = stackalloc CardPlace[cards.Count];
        for (var i = 0; i < places.Length; i++) places[i] = cards[i].Place;
        Messages.Send(new BecomeTarget(places));
    }

    /// <summary>Shows the top of a deck to both players. Adds the cards to the group, the topmost first.</summary>
    public void RevealTop(int player, int count, CardGroup into)
    {
        duel.DeckSecrecy.ShuffleSearched();
        var deck = Table[player].Deck;
        for (var i = 1; i <= count && i <= deck.Count; i++) into.Add(deck[^i]);
        duel.DeckSecrecy.NoteTopCards(into);
        foreach (var card in into) card.IsFollowed = true;
        if (into.Count > 0) Messages.Send(new ConfirmDecktop(player, List(into, stackalloc ListedCard[into.Count])));
    }

    /// <summary>1 is heads, 0 is tails.</summary>
    public byte[] TossCoins(int player, int count)
    {
        var results = Roll(count, sides: 2, lowest: 0);
        Messages.Send(new TossCoin(player, results));
        return results;
    }

    public byte[] TossDice(int player, int count)
    {
        var results = Roll(count, sides: 6, lowest: 1);
        Messages.Send(new TossDice(player, results));
        return results;
    }

    public void PickAtRandom(int player, CardGroup from, int count, CardGroup into)
    {
        using var rest = duel.Groups.Rent();
        rest.AddAll(from);
        for (; count > 0 && rest.Count > 0; count--)
        {
            var card = rest[duel.Random.Next(rest.Count)];
            rest.Remove(card);
            into.Add(card);
        }
        if (into.Count == 0) return;
        Span<CardPlace> places = stackalloc CardPlace[into.Count];
        for (var i = 0; i < places.Length; i++) places[i] = into[i].Place;
        Messages.Send(new RandomSelected(player, places));
    }

    /// <summary>No message holds more results than a byte can count.</summary>
    private byte[] Roll(int count, int sides, int lowest)
    {
        var results = new byte[Math.Min(count, byte.MaxValue)];
        for (var i = 0; i < results.Length; i++) results[i] = (byte)(lowest + duel.Random.Next(sides));
        return results;
    }

    private static ReadOnlySpan<ListedCard> List(CardGroup cards, Span<ListedCard> into)
    {
        for (var i = 0; i < into.Length; i++) into[i] = new ListedCard(cards[i].Code, cards[i].Place);
        return into;
    }
}
