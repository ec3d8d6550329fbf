using System.Runtime.CompilerServices;

namespace Corvane3.Rules;

/// <summary>Lets the compiler build async methods that return a <see cref="Step{T}"/>. A method that never stops needs no frame.</summary>
internal struct StepBuilder<T>
{
    private T result;

    public StepFrame<T>? Frame { get; private set; }

    public readonly Step<T> Task => Frame is null ? new Step<T>(result) : new Step<T>(Frame);

    public static StepBuilder<T> Create() => default;

    public readonly void Start<TMethod>(ref TMethod method) where TMethod : IAsyncStateMachine => method.MoveNext();

    public readonly void SetStateMachine(IAsyncStateMachine method) { }

    public void SetResult(T value)
    {
        if (Frame is null) result = value;
        else Frame.Finish(value);
    }

    public void SetException(Exception exception) => (Frame ??= new StepFrame<T>()).Fail(exception);

    public void AwaitOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : INotifyCompletion where TMethod : IAsyncStateMachine =>
        awaiter.OnCompleted(FrameOf(ref method).Resume);

    public void AwaitUnsafeOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : ICriticalNotifyCompletion where TMethod : IAsyncStateMachine =>
        awaiter.OnCompleted(FrameOf(ref method).Resume);

    private PooledStepFrame<TMethod, T> FrameOf<TMethod>(ref TMethod method) where TMethod : IAsyncStateMachine
    {
        if (Frame is PooledStepFrame<TMethod, T> own) return own;
        var frame = PooledStepFrame<TMethod, T>.Rent();
        Frame = frame; // before the method is kept: this builder is one of its variables
        frame.Keep(ref method);
        return frame;
    }
}
