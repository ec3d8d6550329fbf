using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Pages;

internal sealed class WheelListener : Component, IScroll
{
    public PageElement? Element { get; set; }

    public void OnScroll(PointerEvent e) => Element?.Tell("onWheel", e);
}
