using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>What a deck shows of itself on a table.</summary>
public static class DeckArt
{
    private const int MaxCards = 3;

    /// <summary>The deck case, and the cards beside it, the middle one first: those that were chosen for that, or else the strongest.</summary>
    public static (int DeckCase, int[] Cards) Of(DeckKey deck)
    {
        if (!deck.Exists) return (0, []);
        var (deckCase, chosen) = DeckStore.GetDeckArt(deck.Group, deck.Name);
        return (deckCase, chosen.Length > 0 ? chosen : StrongestOf(DeckStore.TryRead(deck)));
    }

    /// <summary>The same cards, but none that has left the deck: beside the counts of a preview it would look like a mistake.</summary>
    public static int[] InPreview(DeckKey key)
    {
        if (DeckStore.TryRead(key) is not { } deck) return [];
        int[] kept = [.. DeckStore.GetDeckArt(key.Group, key.Name).Pickup.Intersect([.. deck.Main, .. deck.Extra, .. deck.Side])];
        return kept.Length > 0 ? kept : StrongestOf(deck);
    }

    private static int[] StrongestOf(Deck? deck) => deck is null ? [] :
    [
        .. deck.Main.Concat(deck.Extra).Select(code => CardsManager.Get(code)).DistinctBy(card => card.Name)
            .OrderByDescending(card => card.Attack).Take(MaxCards).Select(card => card.Id),
    ];
}
