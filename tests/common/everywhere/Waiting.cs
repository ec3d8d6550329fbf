global using static Corvane3.Tests.Waiting;
using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Corvane3.Tests;

/// <summary>Waits for other threads, with a timeout that a busy machine does not reach.</summary>
internal static class Waiting
{
    /// <summary>For what cannot be waited for in steps.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    /// <summary>What lasts longer was no work: the process was stopped, or the machine slept.</summary>
    private static readonly TimeSpan LongestTurn = TimeSpan.FromSeconds(1);

    /// <summary>A test that waits holds a thread of the pool, and what it waits for needs one too.</summary>
    [ModuleInitializer]
    internal static void LeaveThreads() => ThreadPool.SetMinThreads(4 * Environment.ProcessorCount, 4 * Environment.ProcessorCount);

    /// <summary>Repeats the step, usually one frame, until the condition holds. Fails the test on timeout.</summary>
    public static void WaitUntil(Func<bool> condition, Action? step = null, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var waited = TimeSpan.Zero; !condition();)
        {
            if (waited > Patience) Assert.Fail($"Timed out waiting for {what}");
            var turn = Stopwatch.StartNew();
            step?.Invoke();
            Thread.Sleep(1);
            waited += turn.Elapsed < LongestTurn ? turn.Elapsed : LongestTurn;
        }
    }
}
