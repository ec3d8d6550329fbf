namespace Corvane3.Server;

/// <summary>Knows which decks may be played in a room.</summary>
public interface IDeckValidator
{
    uint BanlistHash { get; }

    bool IsExtraCard(int code);

    /// <summary>Whether the host has this card.</summary>
    bool Knows(int code) => true;

    /// <summary>Returns the first fault of a deck; null for a good one.</summary>
    DeckFault? FaultIn(DuelDeck deck);
}
