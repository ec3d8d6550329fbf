namespace Corvane3.UI;

/// <summary>Where decks are built.</summary>
public sealed class DeckEditor() : UnbuiltServant("卡组编辑", "Deck Editor")
{
    public enum Condition { EditDeck, OnlineDeck, ReplayDeck, ChangeSide }

    public Condition condition { get; private set; }

    public override int Depth => 6;

    /// <summary>Says whose deck it is, and so where the way back leads.</summary>
    public void SwitchCondition(Condition purpose)
    {
        condition = purpose;
        returnServant = purpose switch
        {
            Condition.OnlineDeck => Game.onlineDeckViewer,
            Condition.ReplayDeck => Game.replay,
            Condition.ChangeSide => Game.room,
            _ => Game.deckSelector,
        };
    }
}
