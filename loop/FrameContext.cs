namespace Corvane3.Loop;

/// <summary>The synchronization context of the main thread. A frame runs only what was queued before it began.</summary>
internal sealed class FrameContext : SynchronizationContext
{
    private readonly Lock gate = new();
    private readonly Queue<(SendOrPostCallback Work, object? State)> queue = new();
    private int due;

    public override void Post(SendOrPostCallback work, object? state)
    {
        lock (gate) queue.Enqueue((work, state));
    }

    /// <summary>Runs the work on the main thread and waits for it.</summary>
    public override void Send(SendOrPostCallback work, object? state)
    {
        if (Current == this)
        {
            work(state);
            return;
        }
        var done = new TaskCompletionSource();
        Post(_ =>
        {
            try
            {
                work(state);
                done.SetResult();
            }
            catch (Exception failure)
            {
                done.SetException(failure);
            }
        }, null);
        done.Task.GetAwaiter().GetResult();
    }

    public override SynchronizationContext CreateCopy() => this;

    internal void BeginFrame()
    {
        lock (gate) due = queue.Count;
    }

    internal void RunDue()
    {
        for (; due > 0; due--)
        {
            (SendOrPostCallback Work, object? State) next;
            lock (gate) next = queue.Dequeue();
            try
            {
                next.Work(next.State);
            }
            catch (Exception failure)
            {
                Log.Error("Queued work failed", failure);
            }
        }
    }
}
