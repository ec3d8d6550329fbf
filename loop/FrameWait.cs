namespace Corvane3.Loop;

/// <summary>Somebody who waits: for a condition, or for the next frame when there is none.</summary>
internal sealed class FrameWait(long frame, Func<bool>? condition, ILifetime? owner, CancellationToken token)
{
    private readonly TaskCompletionSource source = new();

    public Task Task => source.Task;

    /// <summary>The frame in which the wait began never ends it.</summary>
    public bool IsNewIn(long current) => frame == current;

    public void Cancel() => source.TrySetCanceled();

    /// <summary>Ends the wait if it is over. Whoever waited continues before this returns.</summary>
    public bool Check(bool running)
    {
        if (token.IsCancellationRequested) return source.TrySetCanceled(token);
        if (!running || owner is { IsAlive: false }) return source.TrySetCanceled();
        try
        {
            return (condition is null || condition()) && source.TrySetResult();
        }
        catch (Exception failure)
        {
            return source.TrySetException(failure);
        }
    }
}
