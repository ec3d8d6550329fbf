using System.Collections.Concurrent;
using Corvane3.Loop;

namespace Corvane3.Tests.Loop;

public class LogTests
{
    [Fact]
    public void A_failing_sink_does_not_cost_the_others_their_line()
    {
        var heard = new ConcurrentQueue<string>();
        using var bad = Log.Listen(_ => throw new InvalidOperationException());
        using var good = Log.Listen(line => heard.Enqueue(line.Text));
        Log.Info("still here");
        Assert.Contains("still here", heard);
    }

    [Fact]
    public void A_line_gives_the_terminal_no_commands()
    {
        var heard = new ConcurrentQueue<string>();
        using var good = Log.Listen(line => heard.Enqueue(line.Text));
        Log.Info("404 \u001B]52;c;cm0gLXJm\u0007 \u009B2J\r\n\tat 靴");
        Assert.Equal(["404 ?]52;c;cm0gLXJm? ?2J\r\n\tat 靴"], heard);
    }

    [Fact]
    public async Task A_listener_hears_its_own_code_and_workers_only()
    {
        var listening = new TaskCompletionSource();
        var stranger = Task.Run(async () =>
        {
            await listening.Task;
            Log.Info("stranger");
        });
        var heard = new ConcurrentQueue<string>();
        using (Log.Listen(line => heard.Enqueue(line.Text)))
        {
            listening.SetResult();
            await stranger;
            await Task.Run(() => Log.Info("worker"));
        }
        Log.Info("too late");
        Assert.Equal(["worker"], heard);
    }

    [Fact]
    public async Task An_error_on_a_worker_fails_a_test_that_does_not_expect_it()
    {
        await Task.Run(() => Log.Error("on purpose"));
        Assert.Throws<Xunit.Sdk.FailException>(LoggedErrors.Verify);
        LoggedErrors.Expect("on purpose");
    }
}
