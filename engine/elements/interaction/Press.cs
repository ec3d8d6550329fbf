using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Events;

/// <summary>One button of one pointer, from the moment when it goes down.</summary>
internal sealed class Press
{
    /// <summary>Shorter than most systems have it: the second click may be refused, and what a quick player clicks later is meant.</summary>
    private const double DoubleClickSeconds = 0.3;

    /// <summary>As most systems have it. Nobody presses a button of a new dialog sooner, and in the very place that was clicked.</summary>
    private const double SlowDoubleClickSeconds = 0.5;

    private readonly PointerState pointer;
    private readonly LastClick last;
    private Node? pressed;
    private Node? clickable;
    private Node? draggable;
    private bool hasSetOff;

    public Press(PointerState pointer, MouseButton button, LastClick last)
    {
        (this.pointer, this.last) = (pointer, last);
        Button = button;
    }

    public MouseButton Button { get; }
    public bool IsDown { get; private set; }
    public bool IsDragging { get; private set; }

    /// <summary>It has gone so far that it was meant to drag something, or has thought better of a click.</summary>
    public bool IsUnderWay => IsDown && hasSetOff && (draggable ?? pressed) is not null;

    public bool IsCalledOff { get; private set; }
    public Vector2 Start { get; private set; }
    public int Clicks { get; private set; }

    /// <summary>What the button went down on, until it is released.</summary>
    public Node? Pressed => pressed.Alive() ? pressed : null;

    /// <summary>Processes one frame of the button. A quick tap goes down and up in one.</summary>
    public void Step(bool wentDown, bool isHeld, double time)
    {
        if (IsDragging && draggable is not { IsDestroyed: false, ActiveInTree: true }) EndDrag();
        if (IsDown) Drag();
        if (IsDown && (wentDown || !isHeld)) End(time);
        if (!wentDown) return;
        Begin(time);
        if (!isHeld) End(time);
    }

    public void ForgoClick()
    {
        Clicks = last.Count = 0;
        clickable = null;
    }

    /// <summary>Ends the press as if it had never been for anything.</summary>
    public void CallOff(double time)
    {
        if (!IsDown) return;
        ForgoClick();
        IsCalledOff = true;
        End(time);
        IsCalledOff = false;
    }

    private void Begin(double time)
    {
        (IsDown, hasSetOff) = (true, false);
        var isSamePlace = Vector2.Distance(pointer.Position, last.Place) < pointer.Tremble;
        Start = last.Place = pointer.Position;
        clickable = Dispatch.HandlerOf<IPointerClick>(pointer.Over);
        draggable = Dispatch.HandlerOf<IDrag>(pointer.Over);
        var hears = Dispatch.HandlerOf<IPointerDown>(pointer.Over);
        if (!CountClicks(time, isSamePlace) && hears != draggable) return; // what can be dragged has to know where that begins
        pressed = hears;
        Tell<IPointerDown>(pressed, (handler, e) => handler.OnPointerDown(e));
        pressed ??= clickable;
    }

    /// <summary>
    /// False for the second click of a double click that was not meant for what the first one has brought up in the same place. Right clicks may follow
    /// each other: they take card after card out of a row that closes up.
    /// </summary>
    private bool CountClicks(double time, bool isSamePlace)
    {
        var pause = last.Target is null ? double.PositiveInfinity : time - last.Time;
        var dialog = pointer.Over?.GetInParents<IFocusScope>() is { IsDialog: true } open ? open : null;
        var shortest = dialog is null || dialog == last.Dialog ? DoubleClickSeconds : SlowDoubleClickSeconds;
        if (pause < shortest && isSamePlace && clickable != last.Target && Button == MouseButton.Left)
        {
            ForgoClick();
            return false;
        }
        Clicks = last.Count = pause < DoubleClickSeconds && clickable == last.Target ? last.Count + 1 : 1;
        (last.Target, last.Dialog) = (clickable, dialog);
        return true;
    }

    private void Drag()
    {
        if (!hasSetOff && Vector2.Distance(pointer.Position, Start) >= pointer.Tremble) SetOff();
        if (IsDragging && pointer.HasMoved) Tell<IDrag>(draggable, (handler, e) => handler.OnDrag(e));
    }

    /// <summary>A finger that has gone this far was never meant to click, whatever it draws along.</summary>
    private void SetOff()
    {
        hasSetOff = true;
        if (pointer.IsFinger)
        {
            ForgoClick();
            draggable = MeantByFinger();
        }
        if (draggable is null) return;
        IsDragging = true;
        if (pressed != draggable) GiveUpPress();
        Tell<IDragBegin>(draggable, (handler, e) => handler.OnDragBegin(e));
    }

    private Node? MeantByFinger()
    {
        var way = pointer.Position - Start;
        for (var node = draggable; node is not null; node = Dispatch.HandlerOf<IDrag>(node.Parent))
            if (node.Components.OfType<IDrag>().All(handler => handler.TakesFinger(way))) return node;
        return draggable;
    }

    private void End(double time)
    {
        IsDown = false;
        if (clickable is not null && !hasSetOff) last.Time = time; // before the click, which may take a while
        Tell<IPointerUp>(pressed, (handler, e) => handler.OnPointerUp(e));
        if (clickable is not null && Dispatch.HandlerOf<IPointerClick>(pointer.Over) == clickable)
            Tell<IPointerClick>(clickable, (handler, e) => handler.OnPointerClick(e));
        if (IsDragging) EndDrag();
        pressed = clickable = draggable = null;
    }

    /// <summary>Ends the press without a click: a list that is dragged by one of its buttons must not press that button.</summary>
    private void GiveUpPress()
    {
        ForgoClick();
        Tell<IPointerUp>(pressed, (handler, e) => handler.OnPointerUp(e));
        pressed = null;
    }

    private void EndDrag()
    {
        IsDragging = false;
        var source = draggable;
        draggable = null;
        Tell<IDragEnd>(source, (handler, e) => handler.OnDragEnd(e));
    }

    private void Tell<T>(Node? node, Action<T, PointerEvent> tell) where T : class
    {
        if (node is null) return;
        var e = pointer.Event(this);
        Dispatch.Tell<T>(node, handler => tell(handler, e));
    }
}
