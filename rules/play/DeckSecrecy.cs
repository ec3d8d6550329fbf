using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>
/// A player who is shown cards of a deck learns where they lie. Unless the effect took them from the top, that deck is
/// shuffled before its order matters again, whatever the card's script does.
/// </summary>
internal sealed class DeckSecrecy(ManagedDuel duel)
{
    private readonly bool[] isSearched = new bool[2];
    private readonly HashSet<Card> topCards = [];

    /// <summary>Notes cards that the running effect has taken from the top of a deck; showing them is no search.</summary>
    public void NoteTopCards(CardGroup cards)
    {
        foreach (var card in cards) topCards.Add(card);
    }

    public bool IsTakenFromTop(Card card) => topCards.Contains(card);

    public void NoteShown(CardGroup cards)
    {
        foreach (var card in cards) NoteShown(card);
    }

    public void NoteShown(Card card)
    {
        if (card.Location == CardLocation.Deck && !IsTakenFromTop(card)) isSearched[card.Controller] = true;
    }

    public void NoteShuffled(int player) => isSearched[player] = false;

    public void ShuffleSearched()
    {
        for (var player = 0; player < 2; player++)
            if (isSearched[player]) duel.Do.ShuffleDeck(player);
    }

    /// <summary>Called when the cost, the choice of targets or the operation of an effect is over.</summary>
    public void EndEffectPart()
    {
        ShuffleSearched();
        if (duel.Chain.Links.Count == 0) topCards.Clear();
    }
}
