global using static Corvane3.Tests.Waiting;
using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Corvane3.Tests;

/// <summary>Waits for other threads, with a timeout that a busy machine does not reach.</summary>
internal static class Waiting
{
    private static readonly TimeSpan Timeout = TimeSpan.FromMinutes(2);

    /// <summary>Repeats the step, usually one frame, until the condition holds. Fails the test on timeout.</summary>
    public static void WaitUntil(Func<bool> condition, Action? step = null, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        var watch = Stopwatch.StartNew();
        while (!condition())
        {
            if (watch.Elapsed > Timeout) Assert.Fail($"Timed out waiting for {what}");
            step?.Invoke();
            Thread.Sleep(1);
        }
    }
}
