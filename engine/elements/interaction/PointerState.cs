using System.Numerics;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Events;

/// <summary>The mouse or one finger: where it is, what lies under it and which buttons are down.</summary>
internal sealed class PointerState
{
    private const float MouseTremble = 8;

    private readonly SceneTree tree;
    private readonly Press[] presses;
    private readonly List<Node> under = [];
    private List<Node> entered = [];
    private List<Node> before = [];
    private Vector2 delta;

    public PointerState(SceneTree tree, long id, LastClick last)
    {
        this.tree = tree;
        Id = id;
        presses = [new(this, MouseButton.Left, last), new(this, MouseButton.Right, new()), new(this, MouseButton.Middle, new())];
    }

    public long Id { get; }
    public bool IsFinger => Id > 0;
    public Vector2 Position { get; private set; }
    public bool HasMoved => delta != Vector2.Zero;

    /// <summary>Pixels that the pointer may tremble before its press counts as a drag.</summary>
    public float Tremble => IsFinger ? tree.Events.FingerTremble : MouseTremble;

    /// <summary>The topmost node under the pointer.</summary>
    public Node? Over => under.Count > 0 ? under[0] : null;

    public IReadOnlyList<Node> Under => under;

    public bool IsDragging => presses.Any(press => press.IsDragging);

    /// <summary>A finger was lifted in this frame. It still counts as being where it was.</summary>
    public bool IsLifted { get; private set; }

    public bool IsUnderWay => presses[0].IsUnderWay;

    public bool IsPressed => presses.Any(press => press.IsDown);

    public PointerEvent Event(Press? press = null, Vector2 scroll = default) => new()
    {
        Pointer = Id,
        Button = press?.Button ?? MouseButton.Left,
        Position = Position,
        Delta = delta,
        Start = press?.Start ?? Position,
        Scroll = scroll,
        Clicks = press?.Clicks ?? 0,
        IsCalledOff = press is { IsCalledOff: true },
        Over = Over,
    };

    /// <summary>Processes one frame of the mouse.</summary>
    public void Step(Vector2 position, Buttons<MouseButton> buttons, Vector2 scroll)
    {
        Move(position);
        foreach (var press in presses)
        {
            var hasCalledOff = press.Button == MouseButton.Right && tree.Events.HasCalledOff;
            Step(press, buttons.WasPressed(press.Button) && !hasCalledOff, buttons.IsHeld(press.Button));
        }
        if (scroll == Vector2.Zero) return;
        var e = Event(scroll: scroll);
        Dispatch.Send<IScroll>(Over, handler => handler.OnScroll(e));
    }

    /// <summary>Processes one frame of a finger, which counts as the left button.</summary>
    public void StepFinger(TouchPoint finger)
    {
        Move(finger.Position);
        if (finger.IsCanceled) CallOff();
        Step(presses[0], !presses[0].IsDown && !finger.IsCanceled, finger.IsDown);
        IsLifted = !finger.IsDown;
        if (IsLifted) Hover(null);
    }

    public void CallOff()
    {
        foreach (var press in presses) press.CallOff(tree.Loop.Clock.RealTime);
    }

    /// <summary>Ends the running press without a click.</summary>
    public void ForgoClick() => presses[0].ForgoClick();

    /// <summary>Called when the mouse leaves the window. A drag goes on outside.</summary>
    public void Leave()
    {
        under.Clear();
        Hover(null);
    }

    /// <summary>Things may have moved under a resting pointer, so what it meets is looked up each time.</summary>
    private void Move(Vector2 position)
    {
        delta = position - Position;
        Position = position;
        under.Clear();
        HitTest.Collect(tree, position, under);
        Hover(Over);
        if (!HasMoved) return;
        var e = Event();
        Dispatch.Send<IPointerMove>(presses[0].Pressed ?? Over, handler => handler.OnPointerMove(e));
    }

    private void Step(Press press, bool wentDown, bool isHeld)
    {
        if (wentDown && press.Button == MouseButton.Left) LeaveSelection();
        press.Step(wentDown, isHeld, tree.Loop.Clock.RealTime);
    }

    /// <summary>Tells those who are no longer under the pointer, innermost first, then those who newly are, outermost first.</summary>
    private void Hover(Node? over)
    {
        (before, entered) = (entered, before);
        entered.Clear();
        for (var node = over; node is not null; node = node.Parent) entered.Add(node);
        if (before.Count == entered.Count && (over is null || before[0] == over)) return;
        var e = Event();
        foreach (var node in before)
            if (!entered.Contains(node)) Dispatch.Tell<IPointerExit>(node, handler => handler.OnPointerExit(e));
        for (var i = entered.Count - 1; i >= 0; i--)
            if (!before.Contains(entered[i])) Dispatch.Tell<IPointerEnter>(entered[i], handler => handler.OnPointerEnter(e));
    }

    /// <summary>Clears the selection when the press is beside the selected node.</summary>
    private void LeaveSelection()
    {
        var focus = tree.Events.Focus;
        if (focus.Selected is { } selected && Dispatch.HandlerOf<ISelected>(Over) != selected) focus.Select(null, SelectionCause.Pointer);
    }
}
