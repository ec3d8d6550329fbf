using Corvane3.Loop;

namespace Corvane3.Tests.Loop;

public class TaskUtilityTests
{
    private static readonly CancellationToken Canceled = new(true);

    public static TheoryData<string, Func<Task>, string> Waits => new()
    {
        { "plain", () => TaskUtility.WaitOneFrame(), "done" },
        { "living object", () => TaskUtility.WaitOneFrame(new Thing()), "done" },
        { "destroyed object", () => TaskUtility.WaitOneFrame(new Thing { IsAlive = false }), "cancelled" },
        { "no object", () => TaskUtility.WaitOneFrame(null), "cancelled" },
        { "cancelled token", () => TaskUtility.WaitOneFrame(Canceled), "cancelled by token" },
        { "living object, cancelled token", () => TaskUtility.WaitOneFrame(new Thing(), Canceled), "cancelled by token" },
        { "destroyed object, cancelled token", () => TaskUtility.WaitOneFrame(new Thing { IsAlive = false }, Canceled), "cancelled" },
    };

    [Theory]
    [MemberData(nameof(Waits))]
    public void Every_wait_lasts_one_frame_and_asks_only_then(string _, Func<Task> start, string expected)
    {
        using var loop = FrameLoop.CreateManual();
        var wait = start();
        Assert.False(wait.IsCompleted);
        loop.Step();
        Assert.Equal(expected, Outcome(wait));
    }

    [Fact]
    public void Conditions_are_asked_at_once_then_every_frame_until_the_program_ends()
    {
        using var loop = FrameLoop.CreateManual();
        var ready = false;
        Assert.True(TaskUtility.WaitUntil(() => true).IsCompletedSuccessfully);
        Assert.True(TaskUtility.WaitWhile(() => false).IsCompletedSuccessfully);
        var until = TaskUtility.WaitUntil(() => ready);
        var endless = TaskUtility.WaitWhile(() => true);
        loop.Step();
        Assert.False(until.IsCompleted);
        ready = true;
        loop.Step();
        Assert.True(until.IsCompletedSuccessfully);
        loop.Stop();
        loop.Step();
        Assert.True(endless.IsCanceled);
    }

    private static string Outcome(Task wait)
    {
        if (!wait.IsCanceled) return wait.IsCompletedSuccessfully ? "done" : "not done";
        var cancellation = Assert.ThrowsAny<OperationCanceledException>(() => wait.GetAwaiter().GetResult());
        return cancellation.CancellationToken == Canceled ? "cancelled by token" : "cancelled";
    }
}
