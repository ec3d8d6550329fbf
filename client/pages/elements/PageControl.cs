using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Jint.Native;

namespace Corvane3.Pages;

/// <summary>Brings what the user does with an element to the page.</summary>
internal sealed class PageControl : Control, IPointerClick, ISubmit
{
    private PageElement? Element => Node.Get<PageStates>()?.Element;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (CanBeUsed) Element?.Tell("onPointerDown", e);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        if (CanBeUsed) Element?.Tell("onPointerUp", e);
    }

    public override void OnPointerEnter(PointerEvent e)
    {
        base.OnPointerEnter(e);
        Node.Get<PageStates>()?.Show(State);
        Element?.Tell("onPointerEnter", e);
    }

    public override void OnPointerExit(PointerEvent e)
    {
        base.OnPointerExit(e);
        Node.Get<PageStates>()?.Show(State);
        Element?.Tell("onPointerLeave", e);
    }

    public override void OnSelected(SelectionEvent e)
    {
        base.OnSelected(e);
        Node.Get<PageStates>()?.Show(State);
    }

    public override void OnDeselected(SelectionEvent e)
    {
        base.OnDeselected(e);
        Node.Get<PageStates>()?.Show(State);
    }

    public override void OnMove(MoveEvent e)
    {
        base.OnMove(e);
        GoOnByKeys();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == MouseButton.Left && CanBeUsed) Taker?.Tell("onClick", e);
    }

    public void OnSubmit(SelectionEvent e)
    {
        GoOnByKeys();
        if (CanBeUsed) Element?.Tell("onClick", JsValue.Undefined);
    }

    /// <summary>Shows where a click has left keys and pad, also if they lead no further from there.</summary>
    private void GoOnByKeys()
    {
        if (!IsSelected || Events!.Focus.Last.Cause != SelectionCause.Pointer) return;
        Events.Focus.Select(null);
        Select(SelectionCause.Move);
    }

    /// <summary>A part that only wants to know of the pointer leaves the click to what it is a part of.</summary>
    private PageElement? Taker
    {
        get
        {
            var taker = Element;
            while (taker is not null && !taker.HasListener("onClick")) taker = taker.Parent;
            return taker;
        }
    }
}
