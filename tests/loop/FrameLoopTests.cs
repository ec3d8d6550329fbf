using Corvane3.Loop;

namespace Corvane3.Tests.Loop;

public class FrameLoopTests
{
    private readonly List<string> said = [];

    [Fact]
    public void Phases_run_in_order_and_a_failing_step_costs_nobody_a_turn()
    {
        LoggedErrors.Expect("A step failed in");
        using var loop = FrameLoop.CreateManual();
        foreach (var phase in Enum.GetValues<FramePhase>().Reverse())
        {
            loop.On(phase, () => throw new InvalidOperationException());
            loop.On(phase, () => said.Add(phase.ToString()));
        }
        loop.Step();
        loop.Step();
        Assert.Equal([.. Enum.GetNames<FramePhase>(), .. Enum.GetNames<FramePhase>()], said);
    }

    [Fact]
    public void Whoever_waits_a_frame_continues_after_that_frames_tweens_and_before_its_late_steps()
    {
        using var loop = FrameLoop.CreateManual();
        loop.On(FramePhase.Tweens, () => said.Add("tweens"));
        loop.On(FramePhase.LateSteps, () => said.Add("late"));
        Say("went on", Frame.Next()).Forget();
        loop.Step();
        Assert.Equal(["tweens", "went on", "late"], said);
    }

    [Fact]
    public void A_frame_runs_only_what_was_queued_before_it_began()
    {
        using var loop = FrameLoop.CreateManual();
        var rounds = 0;
        async Task YieldForever()
        {
            for (; ; rounds++) await Task.Yield();
        }
        YieldForever().Forget();
        loop.On(FramePhase.Managers, () => loop.Post(() => said.Add("posted in " + loop.Clock.Frame)));
        loop.On(FramePhase.Destruction, () => said.Add("end of " + loop.Clock.Frame));
        loop.Step();
        loop.Step();
        Assert.Equal(2, rounds);
        Assert.Equal(["end of 1", "posted in 2", "end of 2"], said);
    }

    [Fact]
    public void Standing_time_holds_scaled_waits_only()
    {
        using var loop = FrameLoop.CreateManual();
        loop.Clock.Scale = 0;
        Say("scaled", Frame.Delay(1)).Forget();
        Say("real", Frame.DelayReal(1)).Forget();
        loop.Advance(60);
        Assert.Equal(["real"], said);
        loop.Clock.Scale = 2;
        loop.Advance(0.5);
        Assert.Equal(["real", "scaled"], said);
    }

    [Fact]
    public void A_second_is_sixty_frames_whatever_rounding_says()
    {
        using var loop = FrameLoop.CreateManual();
        loop.Advance(1000);
        var wait = Frame.Delay(1);
        for (var i = 0; i < 59; i++) loop.Step();
        Assert.False(wait.IsCompleted);
        loop.Step();
        Assert.True(wait.IsCompleted);
    }

    [Fact]
    public void A_wait_ends_with_its_owner_its_token_or_the_program()
    {
        using var loop = FrameLoop.CreateManual();
        using var token = new CancellationTokenSource();
        var owner = new Thing();
        Task[] waits = [Frame.While(() => true, owner: owner), Frame.While(() => true, token.Token), Frame.While(() => true)];
        string Ended() => string.Concat(waits.Select(wait => wait.IsCanceled ? 'x' : '-'));
        owner.IsAlive = false;
        loop.Step();
        Assert.Equal("x--", Ended());
        token.Cancel();
        loop.Step();
        Assert.Equal("xx-", Ended());
        loop.Stop();
        loop.Step();
        Assert.Equal("xxx", Ended());
    }

    [Fact]
    public void The_first_of_several_ends_the_others()
    {
        using var loop = FrameLoop.CreateManual();
        Task? other = null;
        var first = Frame.First(stop => other = Frame.Delay(9, stop), stop => Frame.Delay(2, stop));
        loop.Advance(2.1);
        Assert.True(first is { IsCompleted: true, Result: 1 });
        Assert.True(other!.IsCanceled);
        Assert.Throws<InvalidOperationException>(() => loop.Await(Frame.First(_ => Fail("", new InvalidOperationException()), stop => Frame.Delay(9, stop))));
    }

    [Fact]
    public void Work_goes_to_the_pool_and_comes_back()
    {
        using var loop = FrameLoop.CreateManual();
        Assert.Equal((true, false, true), loop.Await(GoAndReturn(loop)));
    }

    [Fact]
    public void It_runs_by_itself_until_it_is_stopped()
    {
        using var loop = new FrameLoop { FrameRate = 1000 };
        loop.On(FramePhase.Drawing, () =>
        {
            if (loop.Clock.Frame == 5) loop.Stop();
        });
        loop.Run();
        Assert.Equal(5, loop.Clock.Frame);
        Assert.True(loop.Clock.RealTime > 0);
    }

    [Theory]
    [InlineData(1, 1.01, 1.1)]
    [InlineData(1, 5, 5)] // after a hitch
    public void The_next_frame_is_due(double due, double now, double next) => Assert.Equal(next, FrameLoop.NextDue(due, now, frameRate: 10), 6);

    [Fact]
    public void Two_loops_do_not_hear_of_each_other()
    {
        using var outer = FrameLoop.CreateManual();
        using (var inner = FrameLoop.CreateManual())
        {
            Say("inner", Frame.Next()).Forget();
            outer.On(FramePhase.Screens, () => Say("outer", Frame.Next()).Forget());
            outer.Step();
            Assert.Empty(said);
            inner.Step();
            Assert.Equal(["inner"], said);
        }
        Assert.Same(outer, Frame.Loop);
        outer.Step();
        Assert.Equal(["inner", "outer"], said);
    }

    [Fact]
    public void What_nobody_waits_for_tells_the_log_of_failures_only()
    {
        LoggedErrors.Expect("lost the");
        using var loop = FrameLoop.CreateManual();
        using var listener = Log.Listen(line => { if (line.Text.Contains("lost the")) said.Add(line.Text); });
        Fail("lost the map", new InvalidOperationException("lost the map")).Forget("Hiker");
        Fail("lost the wish", new OperationCanceledException("lost the wish")).Forget("Hiker");
        Task.FromException(new InvalidOperationException("lost the boots")).Forget("Hiker");
        loop.Step();
        Assert.Equal(2, said.Count);
        Assert.All(said, line => Assert.StartsWith("Hiker failed", line));
    }

    private async Task Say(string text, Task wait)
    {
        await wait;
        said.Add(text);
    }

    private static async Task Fail(string _, Exception failure)
    {
        await Frame.Next();
        throw failure;
    }

    private static async Task<(bool Before, bool Away, bool After)> GoAndReturn(FrameLoop loop)
    {
        var before = loop.IsMainThread;
        await Task.CompletedTask.ConfigureAwait(ConfigureAwaitOptions.ForceYielding);
        var away = loop.IsMainThread;
        await Frame.ToMain();
        return (before, away, loop.IsMainThread);
    }
}
