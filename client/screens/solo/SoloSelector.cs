namespace Corvane3.UI;

/// <summary>Duels against the computer.</summary>
public sealed class SoloSelector() : UnbuiltServant("单人决斗", "Solo")
{
    public enum Condition { ForSolo, ForRoom }

    public Condition condition { get; private set; }

    public override int Depth => 3;

    /// <summary>Says what the opponent is chosen for, and so where the way back leads.</summary>
    public void SwitchCondition(Condition purpose)
    {
        condition = purpose;
        returnServant = purpose == Condition.ForRoom ? Game.room : Game.menu;
    }
}
