namespace Corvane3;

/// <summary>Declares an option that each mode has for itself: "Chain" is stored as "DuelChain", "WatchChain" and "ReplayChain".</summary>
public readonly record struct ModeOption<T>(string Name, T Default)
{
    /// <param name="mode">A <see cref="DuelMode"/>, or the value of that name in a screen's own enumeration.</param>
    public Option<T> In(Enum mode) => new($"{mode}{Name}", Default);
}
