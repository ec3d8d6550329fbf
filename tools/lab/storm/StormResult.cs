namespace Corvane3.Tools.Lab;

/// <summary>How one random duel went. Without a fault it has passed.</summary>
internal sealed record StormResult(int Seed, string Decks, string? Fault, DuelAccount Account)
{
    public const int ShortAccount = 12;

    /// <summary>The seed and the fault, followed by the last lines of the account.</summary>
    public string Describe(int lines = ShortAccount) =>
        string.Join("\n    ", Account.Lines().TakeLast(lines).Prepend($"seed {Seed} ({Decks}): {Fault ?? "passed"}"));
}
