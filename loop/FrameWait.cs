namespace Corvane3.Loop;

/// <summary>A pending wait for a condition or, without one, for the next frame.</summary>
internal sealed class FrameWait(long frame, Func<bool>? condition, ILifetime? owner, CancellationToken token)
{
    private readonly TaskCompletionSource source = new();

    public Task Task => source.Task;

    /// <summary>True if the wait began in this frame, in which it never completes.</summary>
    public bool IsNewIn(long current) => frame == current;

    public void Cancel() => source.TrySetCanceled();

    /// <summary>Completes the wait if it is due. Its continuation runs before this returns.</summary>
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
