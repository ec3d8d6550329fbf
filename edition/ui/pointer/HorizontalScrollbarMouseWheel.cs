using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The wheel moves a level scroll bar.</summary>
public sealed class HorizontalScrollbarMouseWheel : Component, IScroll
{
    public ScrollBar? scrollbar { get; set; }

    /// <summary>How much of the part in sight goes by for a step of the wheel.</summary>
    public float scrollSensitivity { get; set; } = 0.3f;

    public void OnScroll(PointerEvent e)
    {
        if (scrollbar.Alive()) scrollbar.Value -= Math.Sign(e.Scroll.Y) * scrollSensitivity * scrollbar.Size;
    }

    /// <summary>Takes the wheel from the scroll area on the same node, which would follow it as well.</summary>
    protected override void OnFirstFrame()
    {
        if (Node.Get<ScrollArea>() is not { } area) return;
        if (!scrollbar.Alive()) scrollbar = area.HorizontalBar;
        area.WheelStep = 0;
    }
}
