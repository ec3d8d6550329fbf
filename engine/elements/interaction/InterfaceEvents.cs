using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Events;

/// <summary>The user's input to the interface of one tree: pointers, selection, typing, and Back.</summary>
public sealed class InterfaceEvents
{
    private readonly SceneTree tree;
    private readonly List<PointerState> pointers = [];
    private readonly LastClick lastTap = new();
    private readonly DirectionRepeat sideways = new(), upright = new();

    internal InterfaceEvents(SceneTree tree)
    {
        this.tree = tree;
    }

    /// <summary>The source of a frame's input. Null for no input.</summary>
    public Func<InputSnapshot>? Source { get; set; }

    /// <summary>The input of this frame.</summary>
    public InputSnapshot Input { get; private set; } = InputSnapshot.Empty;

    public Focus Focus { get; } = new();

    public BackPress Back { get; } = new();

    public IClipboard Clipboard { get; set; } = new MemoryClipboard();

    /// <summary>The controls that are shown, whether they can be used or not.</summary>
    public IReadOnlyList<Control> Controls => ShownControls;

    internal List<Control> ShownControls { get; } = [];

    /// <summary>The text field that takes what is typed.</summary>
    public TextInput? Editing => Focus.Selected?.Get<TextInput>() is { IsEditing: true } input ? input : null;

    /// <summary>While no field is edited, whatever is typed leads into this one, if it is shown.</summary>
    public TextInput? Awaiting { get; set; }

    /// <summary>Asked when something is typed outside of a text, which may begin one. True if it is an Enter that has done so, and confirms nothing.</summary>
    public Func<Typing, bool> BeginsText { get; set; } = static _ => false;

    /// <summary>True while a letter would begin a text. The system tells of letters only then, or while there is a field for them.</summary>
    public Func<bool> ExpectsText { get; set; } = static () => false;

    /// <summary>Where the next letter goes.</summary>
    internal TextInput? TypingTarget => Editing ?? (Awaiting.Alive() && Awaiting.IsActive ? Awaiting : null);

    /// <summary>A text field was being edited when the frame began: its keys are not meant for anybody else.</summary>
    public bool WasEditing { get; private set; }

    /// <summary>The user has confirmed in this frame, and nothing was selected that could take it.</summary>
    public bool IsSubmitFree { get; private set; }

    /// <summary>Back, or the right button, has called off a drag of the mouse in this frame, and does nothing else.</summary>
    public bool HasCalledOff { get; private set; }

    /// <summary>Whether the mouse, or the finger in its place, is over something of the interface.</summary>
    public bool IsPointerOver => pointers.Exists(pointer => pointer.Id == (Input.Finger?.Id + 1 ?? 0) && pointer.Under.Count > 0);

    /// <summary>Pixels that a finger may tremble before it means something else than a click: about a millimeter and a half on any phone.</summary>
    public float FingerTremble => tree.ScreenSize.Y / 50;

    internal bool IsDragging => pointers.Exists(pointer => pointer.IsDragging);

    /// <summary>Where the user goes in this frame, by keys or pad: -1, 0 or 1 on each axis.</summary>
    public Vector2 Steps { get; private set; }

    /// <summary>The steps of this frame come from a direction that is still held.</summary>
    public bool IsRepeating => sideways.IsRepeating || upright.IsRepeating;

    /// <summary>Makes the steps come faster while a direction is held.</summary>
    public float MoveSpeed
    {
        get => sideways.Speed;
        set => sideways.Speed = upright.Speed = value;
    }

    /// <summary>All nodes under a pixel of the screen that catch the pointer, the topmost first.</summary>
    public IReadOnlyList<Node> NodesAt(Vector2 pixel)
    {
        var found = new List<Node>();
        HitTest.Collect(tree, pixel, found);
        return found;
    }

    /// <summary>Lets a press end without a click, because it has already done something else.</summary>
    public void ForgoClick(long pointer) => pointers.Find(track => track.Id == pointer)?.ForgoClick();

    internal void Step()
    {
        if (Source?.Invoke() is { } input) Step(input);
    }

    /// <summary>Brings one frame's input to those whom it concerns.</summary>
    public void Step(InputSnapshot input)
    {
        Input = input;
        var padBack = input.Pad.WasPressed(PadButton.East);
        var isBack = padBack || input.Keys.WasPressed(Key.Escape);
        if (isBack && Editing is { SharesBack: true, IsComposing: false } field) field.EndEditing();
        WasEditing = Editing is not null;
        var mouse = Track(0);
        HasCalledOff = mouse.IsUnderWay && (isBack && !WasEditing || input.Mouse.WasPressed(MouseButton.Right));
        if (HasCalledOff || input.IsCutShort) mouse.CallOff();
        Back.Set(isBack && !WasEditing && !HasCalledOff);
        if (padBack) Editing?.EndEditing();
        if (input.Pad.WasPressed(PadButton.South)) Editing?.Submit();
        Point(input);
        Type(input);
        Move(input);
        var isSubmitted = !WasEditing && (input.Keys.WasPressed(Key.Enter) || input.Pad.WasPressed(PadButton.South));
        IsSubmitFree = isSubmitted && Focus.Selected is null;
        if (isSubmitted) Focus.Submit();
    }

    private void Point(InputSnapshot input)
    {
        var mouse = Track(0);
        if (input.IsPointerInside || mouse.IsPressed) mouse.Step(input.Pointer, input.Mouse, input.Wheel);
        else mouse.Leave();
        pointers.RemoveAll(pointer => pointer.IsLifted);
        foreach (var touch in input.Touches) Track(touch.Id + 1).StepFinger(touch);
    }

    private void Type(InputSnapshot input)
    {
        foreach (var typing in input.Typing)
        {
            if (Editing is null && BeginsText(typing)) continue;
            if (Editing is null && !string.IsNullOrWhiteSpace(typing.Text ?? typing.Composing)) TypingTarget?.TypeOn();
            Editing?.Take(typing);
        }
    }

    private void Move(InputSnapshot input)
    {
        var seconds = (float)tree.Loop.Clock.RealDelta;
        Steps = new Vector2(sideways.Step(input.Direction.X, seconds), upright.Step(input.Direction.Y, seconds));
        if (Steps.X != 0) Focus.Move(Steps.X < 0 ? MoveDirection.Left : MoveDirection.Right);
        if (Steps.Y != 0) Focus.Move(Steps.Y < 0 ? MoveDirection.Down : MoveDirection.Up);
    }

    private PointerState Track(long pointer)
    {
        if (pointers.Find(track => track.Id == pointer) is { } known) return known;
        var track = new PointerState(tree, pointer, pointer > 0 ? lastTap : new());
        pointers.Add(track);
        return track;
    }
}
