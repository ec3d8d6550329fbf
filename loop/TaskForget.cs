using System.Runtime.CompilerServices;

namespace Corvane3.Loop;

/// <summary>Lets a task run on its own.</summary>
public static class TaskForget
{
    /// <summary>Nobody waits for the task: a failure is logged with the caller's name, a cancellation is silent.</summary>
    public static void Forget(this Task task, [CallerMemberName] string who = "")
    {
        if (task.IsCompletedSuccessfully) return;
        task.ContinueWith(
            static (task, who) => Log.Error($"{who} failed", task.Exception!.InnerException!),
            who, CancellationToken.None,
            TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
    }
}
