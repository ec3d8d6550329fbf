using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Pages;

internal sealed class MoveListener : Component, IPointerMove
{
    public PageElement? Element { get; set; }

    public void OnPointerMove(PointerEvent e) => Element?.Tell("onPointerMove", e);
}
