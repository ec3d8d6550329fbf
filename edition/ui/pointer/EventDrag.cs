/*
 * Receives the pointer events of its node and forwards each to an optional action, so other code
 * can react without a component of its own. Drags, clicks, presses and releases go through Hand,
 * which picks the left or right action by the event's button. Entering and leaving do not depend
 * on a button and have one action each.
 */
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Hands what the pointer does here to code, apart for the left and the right button.</summary>
public sealed class EventDrag : Component,
    IDragBegin, IDrag, IDragEnd, IPointerClick, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    public Action<PointerEvent>? onBeginDrag { get; set; }
    public Action<PointerEvent>? onDrag { get; set; }
    public Action<PointerEvent>? onEndDrag { get; set; }
    public Action<PointerEvent>? onClick { get; set; }
    public Action<PointerEvent>? onPointerDown { get; set; }
    public Action<PointerEvent>? onPointUp { get; set; }

    /// <summary>
    /// The right button's counterparts of the six actions above; setting one does not affect its
    /// left twin.
    /// </summary>
    public Action<PointerEvent>? onBeginDragRight { get; set; }
    public Action<PointerEvent>? onDragRight { get; set; }
    public Action<PointerEvent>? onEndDragRight { get; set; }
    public Action<PointerEvent>? onClickRight { get; set; }
    public Action<PointerEvent>? onPointerDownRight { get; set; }
    public Action<PointerEvent>? onPointUpRight { get; set; }

    /// <summary>
    /// Called directly, whatever button the event carries.
    /// </summary>
    public Action<PointerEvent>? onPointerEnter { get; set; }
    public Action<PointerEvent>? onPointerExit { get; set; }

    public void OnDragBegin(PointerEvent e) => Hand(e, onBeginDrag, onBeginDragRight);

    public void OnDrag(PointerEvent e) => Hand(e, onDrag, onDragRight);

    public void OnDragEnd(PointerEvent e) => Hand(e, onEndDrag, onEndDragRight);

    public void OnPointerClick(PointerEvent e) => Hand(e, onClick, onClickRight);

    public void OnPointerDown(PointerEvent e) => Hand(e, onPointerDown, onPointerDownRight);

    public void OnPointerUp(PointerEvent e) => Hand(e, onPointUp, onPointUpRight);

    public void OnPointerEnter(PointerEvent e) => onPointerEnter?.Invoke(e);

    public void OnPointerExit(PointerEvent e) => onPointerExit?.Invoke(e);

    /// <summary>
    /// Calls one action at most. A middle click, for example, matches neither test and is dropped,
    /// and an unset action is skipped, with no fallback to the other button's.
    /// </summary>
    private static void Hand(PointerEvent e, Action<PointerEvent>? left, Action<PointerEvent>? right)
    {
        if (e.Button == MouseButton.Left) left?.Invoke(e);
        else if (e.Button == MouseButton.Right) right?.Invoke(e);
    }
}
