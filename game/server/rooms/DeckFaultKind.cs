namespace Corvane3.Server;

/// <summary>The numbers choose a text of the client.</summary>
public enum DeckFaultKind
{
    /// <summary>More copies than the banlist allows; or the deck costs too many credits, and this card the most.</summary>
    Banlist = 1,

    /// <summary>A card is not released in the first region, but the room demands that.</summary>
    NotInKel = 2,

    /// <summary>A card is not released in the western region, but the room demands that.</summary>
    NotInVes = 3,

    UnknownCard = 4,
    TooManyCopies = 5,
    MainCount = 6,
    ExtraCount = 7,
    SideCount = 8,
}
