using System.Runtime.CompilerServices;

namespace Corvane3.Rules;

/// <summary>
/// A piece of play. It may stop anywhere to wait for a player's answer and goes on from there, on the caller's thread and
/// without a task, a queue or a context. Methods that return it are written with async and await; what they have to
/// remember while they wait comes from a pool. Await every step at once and only once.
/// </summary>
[AsyncMethodBuilder(typeof(StepBuilder))]
internal readonly struct Step(StepFrame<NoResult>? frame)
{
    public Awaiter GetAwaiter() => new(frame);

    /// <summary>Runs the step without anyone waiting for it, up to its first stop.</summary>
    public void Begin(Action whenDone)
    {
        if (frame is { IsDone: false }) frame.WhenDone = whenDone;
        else whenDone();
    }

    /// <summary>Fails when the step did.</summary>
    public void End() => frame?.Take();

    public readonly struct Awaiter(StepFrame<NoResult>? frame) : ICriticalNotifyCompletion
    {
        public bool IsCompleted => frame is null || frame.IsDone;

        public void GetResult() => frame?.Take();

        public void OnCompleted(Action goOn) => frame!.WhenDone = goOn;

        public void UnsafeOnCompleted(Action goOn) => frame!.WhenDone = goOn;
    }
}
