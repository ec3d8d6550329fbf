namespace Auton.Game.AI;

/// <summary>How many copies of each card a main deck starts with, to work out what is still in it.</summary>
public sealed class DeckCounts(params (int Copies, int[] Codes)[] rows)
{
    private readonly Dictionary<int, int> copies = rows.SelectMany(row => row.Codes, (row, code) => (code, row.Copies))
        .GroupBy(entry => entry.code).ToDictionary(group => group.Key, group => group.Min(entry => entry.Copies));

    /// <summary>The number of copies of all these cards that have not been seen yet. An unlisted card counts as 0.</summary>
    public int Remaining(ClientField bot, params int[] codes) =>
        codes.Sum(code => copies.TryGetValue(code, out var count) ? bot.GetRemainingCount(code, count) : 0);
}
