using Corvane3.Duel.ArcanSharp;
using DeckLocation = Corvane3.UI.DeckView.DeckLocation;

namespace Corvane3.UI;

/// <summary>One copy of a card in a <see cref="DeckDraft"/>.</summary>
public sealed class DeckEntry(int code, DeckLocation location)
{
    /// <summary>The code as the deck has it. It is saved unchanged, even if no database knows the card.</summary>
    public int Code { get; } = code;

    public Card Card { get; internal set; } = CardsManager.Get(code);

    public DeckLocation Location { get; internal set; } = location;

    /// <summary>No database knows the card: its pack is gone, or was never here.</summary>
    public bool IsMissing => CardsManager.Find(Code) is null;
}
