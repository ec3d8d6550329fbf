using Corvane3.Engine.Window;

namespace Corvane3.Tests.Engine;

[Collection(nameof(UnchangedFrameTests))] // no other window may be open
public sealed class OffscreenRendererTests
{
    [Fact]
    public void A_thread_that_has_drawn_may_end_after_the_last_window()
    {
        var last = new OffscreenRenderer(8, 8);
        using var hasDrawn = new ManualResetEventSlim();
        using var isClosed = new ManualResetEventSlim();
        var thread = new Thread(() =>
        {
            new OffscreenRenderer(8, 8).Dispose();
            hasDrawn.Set();
            isClosed.Wait();
        });
        thread.Start();
        hasDrawn.Wait();
        last.Dispose();
        isClosed.Set();
        thread.Join(); // a fault would end the process here
    }
}
