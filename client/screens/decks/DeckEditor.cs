using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

/// <summary>Where decks are built.</summary>
public sealed class DeckEditor() : UnbuiltServant("卡组编辑", "Deck Editor")
{
    public enum Condition { EditDeck, OnlineDeck, ReplayDeck, ChangeSide }

    public Condition condition { get; private set; }

    /// <summary>The deck that was handed over; null when the deck in use is edited.</summary>
    public Deck? Deck { get; private set; }

    public string DeckName { get; private set; } = "";

    public override int Depth => 6;

    /// <summary>Says whose deck it is, and so where the way back leads.</summary>
    public void SwitchCondition(Condition purpose, string deckName = "", Deck? deck = null)
    {
        (condition, DeckName, Deck) = (purpose, deckName, deck);
        returnServant = purpose switch
        {
            Condition.OnlineDeck => Game.onlineDeckViewer,
            Condition.ReplayDeck => Game.replay,
            Condition.ChangeSide => Game.room,
            _ => Game.deckSelector,
        };
    }
}
