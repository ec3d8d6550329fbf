using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Space;

/// <summary>
/// Brings the pointer of a camera to things in space: the nearest <see cref="HitBox"/> under it gets the same events as parts of the interface. Code may move
/// the hover and press instead, so that keys and pad reach everything.
/// </summary>
public sealed class Picker : Component
{
    private Vector2 pointer, touchStart;
    private long? touching;
    private Node? pressed;
    private MouseButton button;

    /// <summary>A bit for each layer whose boxes are met.</summary>
    public int Mask { get; set; } = -1;

    /// <summary>The node whose box the pointer is over, or to which code has moved the hover.</summary>
    [NotCopied]
    public Node? Hovered { get; private set; }

    /// <summary>Raised when another node is hovered, or none.</summary>
    public Signal<Node?> Changed { get; } = new();

    /// <summary>What is met first at a pixel of the screen.</summary>
    public Node? NodeAt(Vector2 pixel)
    {
        var ray = Node.Get<Camera>()!.RayAt(pixel);
        var (nearest, found) = (float.MaxValue, (Node?)null);
        foreach (var box in Boxes())
            if (box.Meet(ray) is { } distance && distance < nearest) (nearest, found) = (distance, box.Node);
        return found;
    }

    /// <summary>What the pointer means there: nothing in space where something of the interface lies over it.</summary>
    public Node? Pick(Vector2 pixel) => Node.Tree!.Events.IsPointerOver ? null : NodeAt(pixel);

    /// <summary>Moves the hover; null ends it. It stays until the pointer moves.</summary>
    public void Hover(Node? node)
    {
        if (!node.Alive()) node = null;
        if (node == Hovered) return;
        var before = Hovered;
        Hovered = node;
        if (before.Alive()) Dispatch.Tell<IPointerExit>(before, handler => handler.OnPointerExit(Event(before)));
        if (node is not null) Dispatch.Tell<IPointerEnter>(node, handler => handler.OnPointerEnter(Event(node)));
        Changed.Raise(node);
    }

    /// <summary>Moves the hover to the next box in a direction of the screen. Without one it begins in the middle of the screen.</summary>
    public void Move(MoveDirection direction)
    {
        var camera = Node.Get<Camera>()!;
        var from = Hovered.Alive() && Hovered.Get<HitBox>() is { } box ? camera.ToScreen(box.Bounds.Center) : null;
        var (least, next) = (float.MaxValue, (Node?)null);
        foreach (var other in Boxes())
        {
            if (other.Node == Hovered || camera.ToScreen(other.Bounds.Center) is not { } at || !IsOnScreen(at)) continue;
            var toward = at - (from ?? camera.Size / 2);
            if ((from is null ? toward.Length() : Effort(toward, direction)) is { } effort && effort < least) (least, next) = (effort, other.Node);
        }
        if (next is not null) Hover(next);
    }

    /// <summary>Presses what is hovered, as the pointer would.</summary>
    public void Press(MouseButton with = MouseButton.Left)
    {
        (pressed, button) = (Hovered, with);
        if (pressed.Alive()) Dispatch.Send<IPointerDown>(pressed, handler => handler.OnPointerDown(Event(pressed)));
    }

    /// <summary>Ends the press. Where it ends over the node on which it began, that was a click.</summary>
    public void Release()
    {
        var node = pressed;
        GiveUpPress();
        if (node.Alive() && node == Hovered) Dispatch.Send<IPointerClick>(node, handler => handler.OnPointerClick(Event(node)));
    }

    /// <summary>Ends the press without a click.</summary>
    private void GiveUpPress()
    {
        var node = pressed;
        pressed = null;
        if (node.Alive()) Dispatch.Send<IPointerUp>(node, handler => handler.OnPointerUp(Event(node)));
    }

    protected override void OnFrame()
    {
        if (Hovered is not null && !Hovered.Alive()) Hover(null);
        var input = Node.Tree!.Events.Input;
        if (input.Finger is { } finger) Touch(finger);
        // A press looks again: things may have come or gone under a resting pointer.
        if (input.PointerMoved || input.Mouse.WasPressed(MouseButton.Left) || (input.IsPointerInside && pointer != input.Pointer))
        {
            pointer = input.Pointer;
            // A mouse that has left the window is over nothing, although no interface lies under it any more.
            Hover(input.IsPointerInside || input.Finger is not null ? Pick(pointer) : null);
        }
        foreach (var each in (ReadOnlySpan<MouseButton>)[MouseButton.Left, MouseButton.Right, MouseButton.Middle])
        {
            if (input.Mouse.WasPressed(each) && !Node.Tree.Events.IsPointerOver) Press(each);
            if (pressed is null || button != each || !input.Mouse.WasReleased(each)) continue;
            if (input.IsCutShort) GiveUpPress();
            else Release();
        }
    }

    /// <summary>Follows the pointing finger, which hovers and presses at once, and leaves nothing hovered behind.</summary>
    private void Touch(TouchPoint finger)
    {
        var isNew = touching != finger.Id;
        pointer = finger.Position;
        if (isNew || finger.IsDown) Hover(Pick(pointer));
        touching = finger.IsDown ? finger.Id : null;
        if (isNew)
        {
            touchStart = pointer;
            GiveUpPress(); // of another finger
            Press();
        }
        else if (Vector2.Distance(pointer, touchStart) >= Node.Tree!.Events.FingerTremble) GiveUpPress();
        if (finger.IsDown) return;
        if (finger.IsCanceled) GiveUpPress();
        Release();
        Hover(null);
    }

    protected override void OnDisabled()
    {
        pressed = null;
        Hover(null);
    }

    private IEnumerable<HitBox> Boxes() => Node.Tree!.Space.Boxes.Where(box => (Mask & 1 << box.Node.Layer) != 0);

    private bool IsOnScreen(Vector2 at) => at.X >= 0 && at.Y >= 0 && at.X <= Node.Tree!.ScreenSize.X && at.Y <= Node.Tree.ScreenSize.Y;

    /// <summary>Rates the way to a node in a direction: straight ahead is near, aside is far; null beyond 60 degrees.</summary>
    public static float? Effort(Vector2 toward, MoveDirection direction)
    {
        var ahead = direction switch
        {
            MoveDirection.Left => -Vector2.UnitX,
            MoveDirection.Right => Vector2.UnitX,
            MoveDirection.Up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
        var along = Vector2.Dot(toward, ahead);
        var aside = (toward - ahead * along).Length();
        return along <= 1 || aside > along * 1.75f ? null : along + aside * 2;
    }

    private PointerEvent Event(Node? node) => new() { Position = pointer, Start = pointer, Button = button, Over = node, Clicks = 1 };
}
