using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3;

/// <summary>What two sides of a sync compare: a deck's name and group, and its text without ids, line ends and old card codes.</summary>
internal readonly record struct DeckVersion(DeckKey Key, string Text)
{
    public static DeckVersion Of(DeckKey key, string text) => Of(key, new Deck(text, "", ""));

    /// <param name="deck">A deck that has just been read. It loses its ids.</param>
    public static DeckVersion Of(DeckKey key, Deck deck)
    {
        (deck.deckId, deck.userId) = ("", "");
        return new DeckVersion(key, deck.GetZDK());
    }
}
