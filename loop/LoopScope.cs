namespace Corvane3.Loop;

/// <summary>The stretch of code that runs on a loop; leaving it restores what was there before.</summary>
public readonly struct LoopScope : IDisposable
{
    private readonly SynchronizationContext? contextBefore;
    private readonly FrameLoop? loopBefore;
    private readonly bool changedLoop;

    internal LoopScope(FrameLoop loop, SynchronizationContext context)
    {
        contextBefore = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(context);
        if (Frame.Reaches(loop)) return;
        loopBefore = Frame.Swap(loop);
        changedLoop = true;
    }

    public void Dispose()
    {
        SynchronizationContext.SetSynchronizationContext(contextBefore);
        if (changedLoop) Frame.Swap(loopBefore);
    }
}
