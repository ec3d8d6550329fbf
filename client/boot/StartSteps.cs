using System.Diagnostics;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>The steps of the start, each with its time in the log. One that fails is told, and the start goes on without it.</summary>
internal sealed class StartSteps
{
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private long before;

    public async Task Run(string label, Func<Task> work)
    {
        await Try(label, work);
        Mark(label);
    }

    public static async Task Try(string label, Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Tell(label, failure);
        }
    }

    public static void Try(string label, Action work)
    {
        try
        {
            work();
        }
        catch (Exception failure)
        {
            Tell(label, failure);
        }
    }

    /// <summary>Notes a step that has nothing to do.</summary>
    public void Mark(string label)
    {
        var now = watch.ElapsedMilliseconds;
        Log.Info($"[KSTR boot] {label}: +{now - before}ms (total {now}ms)");
        before = now;
    }

    private static void Tell(string label, Exception failure)
    {
        Log.Error($"[KSTR boot] {label} failed", failure);
        Notify.Problem(Loc.Text("Something went wrong while starting: [?]", $"{label}, {failure.Message}"));
    }
}
