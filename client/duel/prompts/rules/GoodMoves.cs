namespace Corvane3.Duel;

/// <summary>What nothing speaks against in a command prompt.</summary>
/// <param name="Answers">The answers that are worth giving.</param>
/// <param name="Attackers">The zones of the monsters that have a good attack, if the battle phase comes next.</param>
/// <param name="Later">In the battle phase: the answers to the last main phase prompt that Main Phase 2 would make worth giving.</param>
public sealed record GoodMoves(IReadOnlyList<int> Answers, IReadOnlyList<int> Attackers, IReadOnlyList<int> Later);
