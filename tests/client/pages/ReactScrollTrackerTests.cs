using Corvane3.Engine.Elements;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class ReactScrollTrackerTests
{
    [Theory]
    [InlineData(1000, 0, "0,7")]
    [InlineData(1000, 1, "14,7")]
    [InlineData(200, 1, "0,7")]
    public void Says_which_rows_are_in_sight(int height, int scrolled, string rows)
    {
        using var page = new TestPage($$"""
            mount(() => h("scroll", { class: "deck-list wide", style: { height: 300 } }, h("box", { style: { height: {{height}}, shrink: 0 } })));
            """);
        var tracker = new ReactScrollTracker(page.Renderer);
        tracker.Track("deck-list", 10);
        tracker.Track("deck-list", 50);
        tracker.Track("deck-list", 0);
        tracker.Track("elsewhere", 50);
        page.Renderer.Node.GetInChildren<ScrollArea>().Single().VerticalPosition = 1 - scrolled;
        tracker.Tick();
        Assert.Equal(rows, page.Renderer.Globals["scroll:deck-list"]);
        Assert.Null(page.Renderer.Globals["scroll:elsewhere"]);
    }
}
