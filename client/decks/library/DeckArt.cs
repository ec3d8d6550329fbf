using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>What a deck shows of itself on a table.</summary>
public static class DeckArt
{
    private const int MaxCards = 3;

    /// <summary>
    /// The deck case, and the cards beside it, the middle one first: those that were chosen for that and are still in the deck, or else the strongest.
    /// </summary>
    public static (int DeckCase, int[] Cards) Of(DeckKey deck)
    {
        if (!deck.Exists) return (0, []);
        var (deckCase, chosen) = DeckStore.GetDeckArt(deck.Group, deck.Name);
        if (DeckStore.TryRead(deck) is not { } cards) return (deckCase, chosen);
        int[] kept = [.. chosen.Intersect([.. cards.Main, .. cards.Extra, .. cards.Side])];
        return (deckCase, kept.Length > 0 ? kept : StrongestOf(cards));
    }

    private static int[] StrongestOf(Deck deck) =>
    [
        .. deck.Main.Concat(deck.Extra).Select(code => CardsManager.Get(code)).DistinctBy(card => card.Name)
            .OrderByDescending(card => card.Attack).Take(MaxCards).Select(card => card.Id),
    ];
}
