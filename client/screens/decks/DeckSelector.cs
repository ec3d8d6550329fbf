namespace Corvane3.UI;

/// <summary>The player's decks.</summary>
public sealed class DeckSelector() : UnbuiltServant("卡组", "Decks")
{
    public enum Condition { ForEdit, ForDuel, ForSolo, Quillnet }

    public Condition condition { get; private set; }

    public override int Depth => 4;

    /// <summary>Says what a deck is chosen for, and so where the way back leads.</summary>
    public void SwitchCondition(Condition purpose)
    {
        condition = purpose;
        returnServant = purpose switch
        {
            Condition.ForDuel => Game.room,
            Condition.ForSolo => Game.solo,
            Condition.Quillnet => Game.online,
            _ => Game.menu,
        };
    }
}
