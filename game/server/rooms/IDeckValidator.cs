namespace Corvane3.Server;

/// <summary>Knows which decks may be played in a room.</summary>
public interface IDeckValidator
{
    uint BanlistHash { get; }

    bool IsExtraCard(int code);

    /// <summary>None for a good deck.</summary>
    DeckFault? FaultIn(DuelDeck deck);
}
