namespace Auton.Game.AI;

/// <summary>One row of the action table: an action, the card that it is for, and its condition.</summary>
public sealed class CardExecutor(ExecutorType type, int cardId, Func<bool>? func)
{
    public const int AnyCard = -1;

    public int CardId { get; } = cardId;
    public ExecutorType Type { get; } = type;

    /// <summary>The condition. Null if the row always applies.</summary>
    public Func<bool>? Func { get; } = func;

    /// <summary>How often the row was asked about an action on offer.</summary>
    public int Offered { get; private set; }

    public int Agreed { get; private set; }

    /// <summary>How often <see cref="GameAI"/> had second thoughts, and set the monster or left the card alone instead.</summary>
    public int Overruled { get; private set; }

    public void Overrule() => Overruled++;

    /// <summary>True if the row has no condition, or if its condition is met now.</summary>
    public bool Holds()
    {
        Offered++;
        if (Func != null && !Func()) return false;
        Agreed++;
        return true;
    }
}
