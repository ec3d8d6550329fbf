namespace Corvane3.Loop;

/// <summary>A hook registered in a frame phase. Disposing removes it at once.</summary>
internal sealed class FrameStep(FrameLoop loop, FramePhase phase, Action work) : IDisposable
{
    private bool removed;
    private string? lastFailure;

    public void Run()
    {
        if (removed) return;
        try
        {
            work();
        }
        catch (Exception failure)
        {
            Report(failure);
        }
    }

    public void Dispose()
    {
        if (removed) return;
        removed = true;
        loop.Remove(phase, this);
    }

    /// <summary>Logs a failure; repeats are suppressed so that they do not flood the log.</summary>
    private void Report(Exception failure)
    {
        var message = $"{failure.GetType()} {failure.Message}";
        if (message == lastFailure) return;
        lastFailure = message;
        Log.Error($"A step failed in {phase}", failure);
    }
}
