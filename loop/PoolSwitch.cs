using System.Runtime.CompilerServices;

namespace Corvane3.Loop;

/// <summary>Awaited, it moves the rest of a method to the thread pool.</summary>
public readonly struct PoolSwitch : ICriticalNotifyCompletion
{
    public bool IsCompleted => SynchronizationContext.Current is null && Thread.CurrentThread.IsThreadPoolThread;

    public PoolSwitch GetAwaiter() => this;

    public void GetResult() { }

    public void OnCompleted(Action rest) => ThreadPool.QueueUserWorkItem(static rest => rest(), rest, true);

    public void UnsafeOnCompleted(Action rest) => ThreadPool.UnsafeQueueUserWorkItem(static rest => rest(), rest, true);
}
