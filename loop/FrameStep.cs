namespace Corvane3.Loop;

/// <summary>One hook in a phase of the frame. Disposing of it takes it out at once.</summary>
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

    /// <summary>A step that fails the same way in every frame must not fill the log.</summary>
    private void Report(Exception failure)
    {
        var message = $"{failure.GetType()} {failure.Message}";
        if (message == lastFailure) return;
        lastFailure = message;
        Log.Error($"A step failed in {phase}", failure);
    }
}
