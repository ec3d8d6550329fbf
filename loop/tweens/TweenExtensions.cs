namespace Corvane3.Loop;

/// <summary>Awaits tweens as tasks that end as cancelled when the tween is killed.</summary>
public static class TweenExtensions
{
    /// <summary>Plays the tween and ends with it. The token kills it.</summary>
    public static Task WaitAsync(this Tween? sequence, CancellationToken token = default)
    {
        if (sequence is not { IsActive: true } || token.IsCancellationRequested) return Task.CompletedTask;
        var ended = new TaskCompletionSource();
        var completed = sequence.Completed;
        sequence.Completed = () =>
        {
            try
            {
                completed?.Invoke();
            }
            finally
            {
                ended.TrySetResult();
            }
        };
        sequence.Play();
        var registration = token.UnsafeRegister(static sequence => ((Tween)sequence!).Kill(), sequence);
        sequence.Killed = () => ended.TrySetCanceled(token.IsCancellationRequested ? token : default);
        ended.Task.ContinueWith(_ => registration.Dispose(), TaskContinuationOptions.ExecuteSynchronously).Forget();
        return ended.Task;
    }
}
