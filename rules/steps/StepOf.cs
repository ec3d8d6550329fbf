using System.Runtime.CompilerServices;

namespace Corvane3.Rules;

/// <summary>A <see cref="Step"/> with a result.</summary>
[AsyncMethodBuilder(typeof(StepBuilder<>))]
internal readonly struct Step<T>
{
    private readonly StepFrame<T>? frame;
    private readonly T result;

    public Step(T result) => this.result = result;

    public Step(StepFrame<T> frame)
    {
        this.frame = frame;
        result = default!;
    }

    public Awaiter GetAwaiter() => new(frame, result);

    public static implicit operator Step<T>(T result) => new(result);

    public readonly struct Awaiter(StepFrame<T>? frame, T result) : ICriticalNotifyCompletion
    {
        public bool IsCompleted => frame is null || frame.IsDone;

        public T GetResult() => frame is null ? result : frame.Take();

        public void OnCompleted(Action goOn) => frame!.WhenDone = goOn;

        public void UnsafeOnCompleted(Action goOn) => frame!.WhenDone = goOn;
    }
}
