namespace Corvane3;

/// <summary>Declares an option that each mode has for itself: "Chain" is stored as "DuelChain", "WatchChain" and "ReplayChain".</summary>
public readonly record struct ModeOption<T>(string Name, T Default)
{
    public Option<T> In(DuelMode mode) => new($"{mode}{Name}", Default);
}
