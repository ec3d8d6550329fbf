namespace Corvane3.Tools.Lab;

/// <param name="Winner">0 for the first player, 1 for the second, otherwise a draw.</param>
internal sealed record FollyReport(int Seed, string First, string Second, int Winner, IReadOnlyList<(string Player, FoundFolly Folly)> Follies)
{
    /// <summary>The options of "lab duel" that repeat it; "--show" tells it.</summary>
    public string Repeat => $"--a \"{First}\" --b \"{Second}\" --seed {Seed}";
}
