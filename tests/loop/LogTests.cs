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
}
