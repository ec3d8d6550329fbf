using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3;

/// <summary>What two sides of a sync compare: a deck's name and group, and its text without ids, line ends and old card codes.</summary>
internal readonly record struct DeckVersion(DeckKey Key, string Text)
{
    public static DeckVersion Of(DeckKey key, string text) => new(key, new Deck(text, "", "") { deckId = "", userId = "" }.GetZDK());
}
