using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <content>What players must not find out by watching how cards move.</content>
internal sealed partial class Actions
{
    /// <summary>
    /// Shuffles a card's pile before the card leaves it for where the other player cannot see it, if that player knows where some card of the pile is: a move
    /// names the card's index in its pile. Cards from the top of a deck have nothing to hide.
    /// </summary>
    private void CoverTracks(Card card, CardLocation to, CardPosition position)
    {
        var pile = card.Location;
        if (pile is not (CardLocation.Hand or CardLocation.Deck or CardLocation.Extra) || card.IsFaceUp && pile == CardLocation.Extra) return;
        if (pile == CardLocation.Deck && (to == CardLocation.Hand || duel.DeckSecrecy.IsTakenFromTop(card))) return;
        var player = card.Controller;
        if (!Viewer.MayNotSee(1 - player, new CardPlace(player, to, 0, position)) || !IsAnyFollowed(Table[player].Pile(pile))) return;
        if (pile == CardLocation.Hand) MixHand(player);
        else if (pile == CardLocation.Deck) ShuffleDeck(player);
        else ShuffleExtra(player);
    }

    private static bool IsAnyFollowed(List<Card> pile)
    {
        foreach (var card in pile)
            if (card.IsFollowed && (card.Location != CardLocation.Extra || card.IsFaceDown)) return true;
        return false;
    }
}
