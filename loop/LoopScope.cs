namespace Corvane3.Loop;

/// <summary>Makes a loop current; disposing restores the previous one.</summary>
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
