using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Hides the scroll bar beside it while there is nothing to scroll.</summary>
public sealed class AutoHideScrollBar : Component
{
    protected override void OnLateFrame()
    {
        if (Node.Get<CanvasGroup>() is not { } group || Node.Get<ScrollBar>() is not { } bar) return;
        var isNeeded = bar.Size < 1;
        (group.Opacity, group.CatchesPointer) = (isNeeded ? 1 : 0, isNeeded);
    }
}
