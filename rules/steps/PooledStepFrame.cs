using System.Runtime.CompilerServices;

namespace Corvane3.Rules;

/// <summary>A frame that keeps the local variables of one async method while it waits.</summary>
internal sealed class PooledStepFrame<TMethod, T> : StepFrame<T> where TMethod : IAsyncStateMachine
{
    [ThreadStatic] private static PooledStepFrame<TMethod, T>? free;

    private PooledStepFrame<TMethod, T>? nextFree;
    private TMethod method = default!;

    private PooledStepFrame() => Resume = () => method.MoveNext();

    public Action Resume { get; }

    public static PooledStepFrame<TMethod, T> Rent()
    {
        if (free is not { } frame) return new PooledStepFrame<TMethod, T>();
        (free, frame.nextFree) = (frame.nextFree, null);
        return frame;
    }

    public void Keep(ref TMethod running) => method = running;

    protected override void Release()
    {
        method = default!;
        (nextFree, free) = (free, this);
    }
}
