using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Engine.Events;

/// <summary>Writes down every event of the pointer.</summary>
internal sealed class Listener : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd, IScroll
{
    public List<string> Lines { get; set; } = [];

    public void OnPointerEnter(PointerEvent e) => Write("enter");

    public void OnPointerExit(PointerEvent e) => Write("exit");

    public void OnPointerDown(PointerEvent e) => Write("down");

    public void OnPointerUp(PointerEvent e) => Write("up");

    public void OnPointerClick(PointerEvent e) => Write(e.Clicks > 1 ? $"click {e.Clicks}" : "click");

    public void OnDragBegin(PointerEvent e) => Write("begin");

    public void OnDrag(PointerEvent e) => Write($"drag {e.Position.X - e.Start.X}");

    public void OnDragEnd(PointerEvent e) => Write(e.IsCalledOff ? "end called off" : "end");

    public void OnScroll(PointerEvent e) => Write($"scroll {e.Scroll.Y}");

    private void Write(string what) => Lines.Add($"{Node.Name} {what}");
}
