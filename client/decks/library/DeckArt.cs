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

    /// <summary>The same cards for a preview, which also counts the deck: one that has left it would look like a mistake there.</summary>
    public static int[] InPreview(DeckKey key)
    {
        var deck = DeckStore.TryRead(key);
        int[] kept = deck is null ? [] : [.. Of(key).Cards.Intersect([.. deck.Main, .. deck.Extra, .. deck.Side])];
        return kept.Length > 0 ? kept : StrongestOf(deck);
    }

    private static int[] StrongestOf(Deck? deck) => deck is null ? [] :
    [
        .. deck.Main.Concat(deck.Extra).Select(code => CardsManager.Get(code)).DistinctBy(card => card.Name)
            .OrderByDescending(card => card.Attack).Take(MaxCards).Select(card => card.Id),
    ];
}
