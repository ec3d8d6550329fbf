using System.Text;
using ArcanSharp.KelWrapper.Enums;
using Auton;
using Auton.Game.AI;
using Corvane3.Server;

namespace Corvane3.Tools.Lab;

/// <summary>Counts how duels went. Several threads may add.</summary>
internal sealed class DuelStatistics(Contestant[] players)
{
    private readonly Lock gate = new();
    private readonly int[] wins = new int[DuelHost.Draw + 1];
    private readonly Dictionary<string, (int Count, int FirstSeed)> problems = [];
    private int duels;
    private int turns;
    private int longest;
    private int refused;

    /// <summary>Shared by all seats, so that it counts for all.</summary>
    public AnswerGuard Guard { get; } = new();

    public RowStatistics[] Rows { get; } = Array.ConvertAll(players, player => new RowStatistics(player));

    /// <summary>No answer was refused or replaced, and no script failed.</summary>
    public bool IsClean => refused == 0 && problems.Count == 0 && Guard.Replaced.Count == 0 && Guard.Failed.Count == 0;

    public void Add(int seed, SeatDuel duel, DuelReport report)
    {
        lock (gate)
        {
            duels++;
            if (report.Failure is null) wins[report.Winner]++;
            turns += report.Turns;
            longest = Math.Max(longest, report.Turns);
            refused += report.Refused;
            for (var seat = 0; seat < Rows.Length; seat++) Rows[seat].Add(duel.AIOf(seat));
            foreach (var problem in report.Failure is { } failure ? report.Problems.Append(failure) : report.Problems)
                problems[problem] = problems.TryGetValue(problem, out var known) ? (known.Count + 1, Math.Min(known.FirstSeed, seed)) : (1, seed);
        }
    }

    public int WinsOf(int player) => wins[player];

    public string Summary(TimeSpan time)
    {
        var text = new StringBuilder()
            .AppendLine($"{players[0]} won {wins[0]}, {players[1]} won {wins[1]}, {wins[DuelHost.Draw]} drawn")
            .AppendLine($"{(double)turns / duels:0.0} turns a duel, {longest} in the longest")
            .AppendLine($"{duels / time.TotalSeconds:0} duels a second")
            .Append($"{refused} answers refused");
        Append(text, "replaced", Guard.Replaced);
        Append(text, "missing, since the executor failed", Guard.Failed);
        text.Append($", {problems.Values.Sum(problem => problem.Count)} errors of rules and scripts");
        foreach (var (problem, (count, seed)) in problems.OrderBy(entry => entry.Key, StringComparer.Ordinal))
            text.AppendLine().Append($"  {count} x, first with --seed {seed}: {problem}");
        return text.ToString();
    }

    private static void Append(StringBuilder text, string what, IReadOnlyDictionary<(string Executor, GameMessage Prompt), int> counts)
    {
        text.Append($", {counts.Values.Sum()} {what}");
        foreach (var ((executor, prompt), count) in counts.OrderByDescending(entry => entry.Value))
            text.AppendLine().Append($"  {count} x {prompt} of {executor}");
    }
}
