using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>
/// The user's input of this frame in the form that screens need. It hides the mouse cursor while a pad is used, and brings it back when the mouse is moved
/// or a finger comes down.
/// </summary>
public sealed class InputReader
{
    private static readonly Key[] LeadingKeys = [Key.Left, Key.Right, Key.Up, Key.Down, Key.Enter];

    private readonly SceneTree tree;
    private readonly InputCollector collector;
    private Vector2? cursorPlace;
    private bool ignoresNextMove;
    private bool isBackTaken;
    private bool isDragging;
    private long? touching;

    /// <summary>The keys by which the user has gone through the interface since the mouse last did so.</summary>
    private Lead leading;

    /// <summary>The same before a text took the keys.</summary>
    private Lead paused;

    internal InputReader(SceneTree tree, InputCollector collector)
    {
        this.tree = tree;
        this.collector = collector;
        collector.SchemeChanged += scheme => ControlDeviceChanged?.Invoke(scheme.Name());
    }

    [Flags]
    private enum Lead { None = 0, Enter = 1, Arrows = 2 }

    public event Action? MouseMoved;

    /// <summary>Raised when keys or pad take over from the mouse, so that a screen must select a control.</summary>
    public event Action? KeysTookOver;

    public event Action<string>? ControlDeviceChanged;
    public event Action? DragStarted;
    public event Action? DragEnded;

    public ICursor Cursor { get; set; } = new NoCursor();

    /// <summary>Lets the pad shake: strength of the slow and of the fast motor, and seconds.</summary>
    public Action<float, float, float> Motors { get; set; } = static (_, _, _) => { };

    public InputSnapshot Now => collector.Current;

    /// <summary>The mouse or the finger in its place, in pixels.</summary>
    public Vector2 Pointer => Now.Finger?.Position ?? Now.Pointer;

    /// <summary>A finger came down in this frame.</summary>
    public bool TouchBegan { get; private set; }

    /// <summary>The mouse rests and is hidden: keys or a pad lead through the interface.</summary>
    public bool IsCursorLocked { get; private set; }

    /// <summary>Whether Enter is there to write. It then does not lead through the interface, as arrow keys and a pad still do.</summary>
    public Func<bool> EnterWrites { get; set; } = static () => false;

    /// <summary>Keys or a pad lead, so that whatever opens has to show where they begin.</summary>
    public bool NeedsDefaultSelect =>
        IsCursorLocked || Now.Scheme == InputScheme.Gamepad || (EnterWrites() ? leading.HasFlag(Lead.Arrows) : leading != Lead.None || DoKeysLeadNow);

    /// <summary>A text field has the keys, or had them when the frame began.</summary>
    public bool IsEditing => tree.Events.Editing is not null || tree.Events.WasEditing;

    /// <summary>The next selection is a step of keys or pad, although code makes it.</summary>
    public bool NextSelectionIsAxis { get; set; }

    /// <summary>The name of the place over which something is dragged.</summary>
    public string DropPlace { get; set; } = "";

    public bool IsDragging
    {
        get => isDragging;
        set
        {
            isDragging = value;
            (value ? DragStarted : DragEnded)?.Invoke();
        }
    }

    /// <summary>True if the user has pressed Back, by key or pad, and nothing has handled it yet.</summary>
    public bool IsCancelled => tree.Events.Back.IsOpen;

    public bool IsRightMouseDown => !isBackTaken && !tree.Events.HasCalledOff && Now.Mouse.WasPressed(MouseButton.Right);

    /// <summary>Controls hear of a key before this reader steps.</summary>
    private bool DoKeysLeadNow => !IsEditing && LeadingKeys.Any(Now.Keys.WasPressed);

    /// <summary>Follows the setting that lets confirm and back change places, and shows the signs anew.</summary>
    public void ApplyPadLayout()
    {
        collector.SwapsConfirm = Config.Get(ClientOptions.SwapConfirm);
        ControlDeviceChanged?.Invoke(Now.Scheme.Name());
    }

    /// <summary>Makes held directions repeat themselves faster.</summary>
    public void SetRepeatSpeed(float speed) => tree.Events.MoveSpeed = speed;

    public bool WentTo(MoveDirection direction) => direction switch
    {
        MoveDirection.Left => tree.Events.Steps.X < 0,
        MoveDirection.Right => tree.Events.Steps.X > 0,
        MoveDirection.Up => tree.Events.Steps.Y > 0,
        _ => tree.Events.Steps.Y < 0,
    };

    /// <summary>Where the user goes in this frame, by keys or pad.</summary>
    public IEnumerable<MoveDirection> Steps => Enum.GetValues<MoveDirection>().Where(WentTo);

    /// <summary>The steps of this frame come from a direction that is still held.</summary>
    public bool IsRepeating => tree.Events.IsRepeating;

    /// <summary>True for the first who asks in the frame in which the user wants to go back, by key, pad or right mouse button.</summary>
    public bool TakeBack()
    {
        if (!IsCancelled && !IsRightMouseDown) return false;
        tree.Events.Back.Take();
        isBackTaken = true;
        return true;
    }

    /// <summary>The key that was pressed was meant for a text, and does not lead through the interface.</summary>
    internal void PauseKeys()
    {
        paused |= leading;
        leading = Lead.None;
    }

    /// <summary>The text is closed. Keys that led before it lead again, unless the mouse has taken over since.</summary>
    internal void ResumeKeys()
    {
        leading |= paused;
        paused = Lead.None;
    }

    internal void Step()
    {
        isBackTaken = false;
        long? finger = Now.Finger is { IsDown: true } touch ? touch.Id : null;
        TouchBegan = finger is not null && finger != touching;
        touching = finger;
        if (TouchBegan)
        {
            (ignoresNextMove, cursorPlace) = (false, null);
            ShowCursor();
        }
        if (Now.PointerMoved && Now.Scheme != InputScheme.Gamepad)
        {
            MouseMoved?.Invoke();
            ShowCursor();
        }
        if (Now.PointerMoved || finger is not null || Now.Mouse.WasPressed(MouseButton.Left)) leading = paused = Lead.None;
        else if (DoKeysLeadNow) LeadByKeys();
        if (Now.Direction == Vector2.Zero || Now.Scheme == InputScheme.KeyboardAndMouse || IsEditing) return;
        collector.LeavePointer(); // what lies under the resting mouse is not meant
        if (!IsCursorLocked) HideCursor();
    }

    private void LeadByKeys()
    {
        collector.LeavePointer(); // what lies under the resting mouse is not meant
        leading |= Now.Direction == Vector2.Zero ? Lead.Enter : Lead.Arrows;
        if (Now.Direction != Vector2.Zero && tree.Events.Focus.Selected is null) KeysTookOver?.Invoke();
    }

    private void HideCursor()
    {
        cursorPlace = Now.Pointer;
        ignoresNextMove = IsCursorLocked = true;
        Cursor.IsVisible = false;
        KeysTookOver?.Invoke();
    }

    /// <summary>Shows the mouse cursor again when the mouse moves or a finger comes down. The mouse's first movement may be a push against the table.</summary>
    private void ShowCursor()
    {
        if (!IsCursorLocked) return;
        if (ignoresNextMove)
        {
            ignoresNextMove = false;
            collector.LeavePointer();
            return;
        }
        IsCursorLocked = false;
        Cursor.IsVisible = true;
        if (cursorPlace is { } place) Cursor.MoveTo(place);
        cursorPlace = null;
    }
}
