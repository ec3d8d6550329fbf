using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Tells when a button goes down on it and when it is let go.</summary>
public sealed class ButtonHold : Component, IPointerDown, IPointerUp
{
    public Signal<PointerEvent> onPointDown { get; } = new();
    public Signal<PointerEvent> onPointUp { get; } = new();

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) onPointDown.Raise(e);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) onPointUp.Raise(e);
    }
}
