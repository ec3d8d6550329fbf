using System.Text;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Server;

namespace Corvane3.Tools.Lab;

/// <summary>Counts how duels went. Several threads may add.</summary>
internal sealed class DuelStatistics(Contestant[] players)
{
    private readonly Lock gate = new();
    private readonly int[] wins = new int[DuelHost.Draw + 1];
    private int duels;
    private int turns;
    private int longest;
    private int refused;

    /// <summary>Shared by all seats, so that it counts for all.</summary>
    public AnswerGuard Guard { get; } = new();

    /// <summary>Every answer was taken as the executors gave it.</summary>
    public bool IsClean => refused == 0 && Guard.Replaced.Count == 0 && Guard.Failed.Count == 0;

    public void Add(DuelReport report)
    {
        lock (gate)
        {
            duels++;
            wins[report.Winner]++;
            turns += report.Turns;
            longest = Math.Max(longest, report.Turns);
            refused += report.Refused;
        }
    }

    public string Summary(TimeSpan time)
    {
        var text = new StringBuilder()
            .AppendLine($"{players[0]} won {wins[0]}, {players[1]} won {wins[1]}, {wins[DuelHost.Draw]} drawn")
            .AppendLine($"{(double)turns / duels:0.0} turns a duel, {longest} in the longest")
            .AppendLine($"{duels / time.TotalSeconds:0} duels a second")
            .Append($"{refused} answers refused");
        Append(text, "replaced", Guard.Replaced);
        Append(text, "missing, since the executor failed", Guard.Failed);
        return text.ToString();
    }

    private static void Append(StringBuilder text, string what, IReadOnlyDictionary<(string Executor, GameMessage Prompt), int> counts)
    {
        text.Append($", {counts.Values.Sum()} {what}");
        foreach (var ((executor, prompt), count) in counts.OrderByDescending(entry => entry.Value))
            text.AppendLine().Append($"  {count} x {prompt} of {executor}");
    }
}
