using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

/// <summary>What the deck editor needs of the online deck service and the deck cloud. Failures are results, not exceptions.</summary>
public interface IOnlineDecks
{
    bool IsSignedIn { get; }

    /// <summary>Null if the deck cannot be fetched.</summary>
    Task<(string Name, Deck Deck)?> GetDeck(string id);

    /// <summary>Reports its own result to the player.</summary>
    void LikeDeck(string id);

    /// <summary>Null if the player's cloud has no such deck.</summary>
    bool? IsPublic(string deckId);

    /// <summary>On true, <see cref="IsPublic"/> has the new state.</summary>
    Task<bool> UpdatePublicState(string deckId, bool isPublic);
}
