namespace Corvane3.Loop;

/// <summary>The pending waits of a loop, polled once a frame in the order they were added.</summary>
internal sealed class FrameWaits(FrameLoop loop)
{
    private readonly List<FrameWait> waits = [];

    public Task Add(Func<bool>? condition, ILifetime? owner, CancellationToken token)
    {
        var wait = new FrameWait(loop.Clock.Frame, condition, owner, token);
        waits.Add(wait);
        return wait.Task;
    }

    public void Check()
    {
        var kept = 0;
        var count = waits.Count; // continuations may append new waits
        for (var i = 0; i < count; i++)
        {
            var wait = waits[i];
            if (wait.IsNewIn(loop.Clock.Frame) || !wait.Check(loop.IsRunning)) waits[kept++] = wait;
        }
        waits.RemoveRange(kept, count - kept);
    }

    public void CancelAll()
    {
        for (var i = 0; i < waits.Count; i++) waits[i].Cancel();
        waits.Clear();
    }
}
