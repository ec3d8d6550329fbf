/*
 * Forwards the pointer's coming and going to two optional actions, without passing on the event;
 * an unset action is skipped.
 */
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

public sealed class ButtonHover : Component, IPointerEnter, IPointerExit
{
    public Action? hoverIn { get; set; }
    public Action? hoverOut { get; set; }

    public void OnPointerEnter(PointerEvent e) => hoverIn?.Invoke();

    public void OnPointerExit(PointerEvent e) => hoverOut?.Invoke();
}
