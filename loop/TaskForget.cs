using System.Runtime.CompilerServices;

namespace Corvane3.Loop;

/// <summary>Fire-and-forget for tasks.</summary>
public static class TaskForget
{
    /// <summary>Lets the task run unawaited. A failure is logged with the caller's name; cancellation is ignored.</summary>
    public static void Forget(this Task task, [CallerMemberName] string who = "")
    {
        if (task.IsCompletedSuccessfully) return;
        task.ContinueWith(
            static (task, who) => Log.Error($"{who} failed", task.Exception!.InnerException!),
            who, CancellationToken.None,
            TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }
}
