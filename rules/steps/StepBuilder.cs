using System.Runtime.CompilerServices;

namespace Corvane3.Rules;

/// <summary>Lets the compiler build async methods that return a <see cref="Step"/>.</summary>
internal struct StepBuilder
{
    private StepBuilder<NoResult> inner;

    public readonly Step Task => new(inner.Frame);

    public static StepBuilder Create() => default;

    public readonly void Start<TMethod>(ref TMethod method) where TMethod : IAsyncStateMachine => method.MoveNext();

    public readonly void SetStateMachine(IAsyncStateMachine method) { }

    public void SetResult() => inner.SetResult(default);

    public void SetException(Exception exception) => inner.SetException(exception);

    public void AwaitOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : INotifyCompletion where TMethod : IAsyncStateMachine =>
        inner.AwaitOnCompleted(ref awaiter, ref method);

    public void AwaitUnsafeOnCompleted<TAwaiter, TMethod>(ref TAwaiter awaiter, ref TMethod method)
        where TAwaiter : ICriticalNotifyCompletion where TMethod : IAsyncStateMachine =>
        inner.AwaitOnCompleted(ref awaiter, ref method);
}
