namespace Corvane3.Duel;

/// <summary>What nothing speaks against in a command prompt.</summary>
/// <param name="Answers">The answers that are worth giving.</param>
/// <param name="Attackers">The zones of the monsters that have a good attack, if the battle phase comes next.</param>
/// <param name="OnlyTrades">Each of those monsters would fall with the one that it attacks.</param>
public sealed record GoodMoves(IReadOnlyList<int> Answers, IReadOnlyList<int> Attackers, bool OnlyTrades = false);
