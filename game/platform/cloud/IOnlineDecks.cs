using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;

namespace Corvane3;

/// <summary>What the deck screens need of the online deck service and the deck cloud. Failures are results, not exceptions.</summary>
public interface IOnlineDecks
{
    bool IsSignedIn { get; }

    /// <summary>Completes when all that was asked for so far is done, uploads of saved decks included.</summary>
    Task WhenIdle();

    /// <summary>The public decks whose name and author match. Null if they cannot be fetched.</summary>
    Task<OnlineDeck.OnlineDeckData[]?> FetchSimpleDeckList(int size, string keyWord, string contributor, bool sortLike);

    /// <summary>Turns the deck cloud on. Reports its own failure.</summary>
    void TurnOn();

    /// <summary>Lets the cloud follow the changes in the deck library, now or with the next login. Reports its own failure.</summary>
    void SyncDecks();

    /// <summary>Deletes the cloud copies of deleted decks, now or as soon as their account is synced again. Reports its own failure.</summary>
    void DeleteDecks(IReadOnlyList<string> ids);

    /// <summary>Null if the deck cannot be fetched.</summary>
    Task<(string Name, Deck Deck)?> GetDeck(string id);

    /// <summary>Returns whether that succeeded, which the player has been told.</summary>
    Task<bool> LikeDeck(string id);

    /// <summary>Null if this file is no deck of the player's cloud, or not yet.</summary>
    bool? IsPublic(DeckKey file, string deckId);

    /// <summary>Changes whether a deck is public. If it returns true, <see cref="IsPublic"/> has the new state.</summary>
    Task<bool> UpdatePublicState(string deckId, bool isPublic);
}
