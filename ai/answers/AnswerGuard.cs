using System.Collections.Concurrent;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Auton.Game.AI;

/// <summary>
/// Stands between the executors and the server: an answer that the prompt would refuse is replaced, since a refused
/// answer costs the seat its duel. Legal answers pass untouched. Seats on several threads may share one.
/// </summary>
public sealed class AnswerGuard
{
    private readonly ConcurrentDictionary<(string Executor, GameMessage Prompt), int> replaced = new();
    private readonly ConcurrentDictionary<(string Executor, GameMessage Prompt), int> failed = new();

    /// <summary>How often an executor's answer to a kind of prompt was illegal.</summary>
    public IReadOnlyDictionary<(string Executor, GameMessage Prompt), int> Replaced => replaced;

    /// <summary>How often an executor found no answer, because its code failed.</summary>
    public IReadOnlyDictionary<(string Executor, GameMessage Prompt), int> Failed => failed;

    /// <summary>Leaves a legal answer in the writer, whatever was there.</summary>
    public void Check(string executor, ReadOnlySpan<byte> prompt, ref MessageWriter answer)
    {
        if (LegalAnswers.Accepts(prompt, answer.Written)) return;
        Count(replaced, executor, prompt);
        Answer(prompt, ref answer);
    }

    /// <summary>Answers in place of an executor that has failed.</summary>
    public void StandIn(string executor, ReadOnlySpan<byte> prompt, ref MessageWriter answer)
    {
        Count(failed, executor, prompt);
        Answer(prompt, ref answer);
    }

    private static void Answer(ReadOnlySpan<byte> prompt, ref MessageWriter answer)
    {
        answer.Clear();
        LegalAnswers.WriteOne(prompt, ref answer);
    }

    private static void Count(ConcurrentDictionary<(string, GameMessage), int> counts, string executor, ReadOnlySpan<byte> prompt) =>
        counts.AddOrUpdate((executor, (GameMessage)prompt[0]), 1, (_, count) => count + 1);
}
