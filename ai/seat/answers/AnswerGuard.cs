using System.Collections.Concurrent;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Auton.Game.AI;

/// <summary>
/// Replaces an executor's answer that the prompt would refuse, since a refused answer costs the seat its duel. Legal answers pass unchanged. Seats on
/// several threads may share one guard.
/// </summary>
public sealed class AnswerGuard
{
    private readonly ConcurrentDictionary<(string Executor, GameMessage Prompt), int> replaced = new();
    private readonly ConcurrentDictionary<(string Executor, GameMessage Prompt), int> failed = new();

    /// <summary>How often an executor's answer to a kind of prompt was illegal and had to be replaced.</summary>
    public IReadOnlyDictionary<(string Executor, GameMessage Prompt), int> Replaced => replaced;

    /// <summary>How often an executor threw an exception in place of an answer.</summary>
    public IReadOnlyDictionary<(string Executor, GameMessage Prompt), int> Failed => failed;

    /// <summary>Replaces the answer in the writer if the prompt would not accept it.</summary>
    public void Check(string executor, ReadOnlySpan<byte> prompt, ref MessageWriter answer)
    {
        if (LegalAnswers.Accepts(prompt, answer.Written)) return;
        Count(replaced, executor, prompt);
        Answer(prompt, ref answer);
    }

    /// <summary>Writes a legal answer in place of an executor that has thrown an exception.</summary>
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
