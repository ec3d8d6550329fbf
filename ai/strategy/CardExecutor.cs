namespace Auton.Game.AI;

/// <summary>One entry of the action table: this action, with this card, when this holds.</summary>
public sealed class CardExecutor(ExecutorType type, int cardId, Func<bool>? func)
{
    public const int AnyCard = -1;

    public int CardId { get; } = cardId;
    public ExecutorType Type { get; } = type;

    /// <summary>None means always.</summary>
    public Func<bool>? Func { get; } = func;

    /// <summary>How often the entry was asked about an action on offer.</summary>
    public int Offered { get; private set; }

    public int Agreed { get; private set; }

    /// <summary>The entry has no condition, or it holds now.</summary>
    public bool Holds()
    {
        Offered++;
        if (Func != null && !Func()) return false;
        Agreed++;
        return true;
    }
}
