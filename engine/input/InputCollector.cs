using System.Numerics;

namespace Corvane3.Engine.Input;

/// <summary>
/// Takes what devices report and makes one snapshot a frame of it. The window reports here, and so does whoever plays
/// the user's part: tests and scripted runs.
/// </summary>
public sealed class InputCollector
{
    private const float TriggerPoint = 0.5f, StickWakes = 0.5f;

    private readonly Buttons<MouseButton> mouse = new();
    private readonly Buttons<Key> keys = new();
    private readonly Buttons<PadButton> pad = new();
    private readonly Dictionary<long, TouchPoint> touches = [];
    private readonly List<TouchPoint> lifted = [];
    private readonly List<Typing> typing = [];
    private long? pointing;
    private Vector2 pointer, wheel, leftStick, rightStick;
    private bool moved, inside, isCutShort;
    private InputScheme scheme;
    private PadFamily family;

    /// <summary>The right button of the pad confirms and the lower one goes back, as the owners of some pads know it.</summary>
    public bool SwapsConfirm
    {
        get;
        set
        {
            if (field != value) pad.ReleaseAll(); // the button that chose this comes up as the other one
            field = value;
        }
    }

    /// <summary>While this is true, keys and the pad do nothing. A text that is being typed goes on, and pointers are not concerned.</summary>
    public Func<bool> IgnoresKeys { get; set; } = static () => false;

    /// <summary>The last snapshot taken.</summary>
    public InputSnapshot Current { get; private set; } = InputSnapshot.Empty;

    /// <summary>Raised in <see cref="NextFrame"/> when the user took another device in the hand.</summary>
    public event Action<InputScheme>? SchemeChanged;

    public void MovePointer(Vector2 position)
    {
        inside = true;
        if (pointer == position) return;
        pointer = position;
        moved = true;
        scheme = InputScheme.KeyboardAndMouse;
    }

    public void LeavePointer() => inside = false;

    /// <summary>Called when the window has become higher, by so many pixels: the resting pointer is now so much further from the lower edge.</summary>
    public void LiftPointer(float height) => pointer.Y += height;

    public void SetMouse(MouseButton button, bool down)
    {
        mouse.Set(button, down);
        scheme = InputScheme.KeyboardAndMouse;
    }

    public void TurnWheel(Vector2 steps)
    {
        wheel += steps;
        scheme = InputScheme.KeyboardAndMouse;
    }

    /// <summary>Called when a key goes down or up, or repeats itself while it is held.</summary>
    public void SetKey(Key key, bool down)
    {
        keys.Set(key, down);
        if (down) typing.Add(new(key, Modifiers));
        scheme = InputScheme.KeyboardAndMouse;
    }

    public void Type(string text) => typing.Add(new(Key.Unknown, Modifiers, Text: text));

    /// <summary>Records text that an input method has not finished yet; empty when it is done or canceled.</summary>
    public void Compose(string text) => typing.Add(new(Key.Unknown, Modifiers, Composing: text));

    public void SetPad(PadButton button, bool down)
    {
        pad.Set(Meaning(button), down);
        scheme = InputScheme.Gamepad;
    }

    public void MoveSticks(Vector2 left, Vector2 right)
    {
        (leftStick, rightStick) = (left, right);
        if (left.Length() > StickWakes || right.Length() > StickWakes) scheme = InputScheme.Gamepad;
    }

    public void MoveTriggers(float left, float right)
    {
        MoveTrigger(PadButton.LeftTrigger, left);
        MoveTrigger(PadButton.RightTrigger, right);
    }

    /// <summary>Sets the family of the pad in use; null when the last one was unplugged.</summary>
    public void UsePad(PadFamily used)
    {
        family = used;
        if (used != PadFamily.None) return;
        pad.ReleaseAll();
        leftStick = rightStick = default;
        if (scheme == InputScheme.Gamepad) scheme = InputScheme.KeyboardAndMouse;
    }

    public void Touch(long finger, Vector2 position, bool down)
    {
        scheme = InputScheme.Touch;
        inside = false; // what lies under the resting mouse is not meant
        if (down && !touches.ContainsKey(finger)) pointing = finger;
        if (down) touches[finger] = new(finger, position, true);
        else if (touches.Remove(finger)) lifted.Add(new(finger, position, false));
    }

    public void CancelTouch(long finger)
    {
        if (touches.Remove(finger, out var touch)) lifted.Add(touch with { IsDown = false, IsCanceled = true });
    }

    /// <summary>Releases all keys and buttons: the window has lost the keyboard and will not notice when they are let go.</summary>
    public void ReleaseAll()
    {
        isCutShort = true;
        keys.ReleaseAll();
        mouse.ReleaseAll();
        pad.ReleaseAll();
        lifted.AddRange(touches.Values.Select(touch => touch with { IsDown = false, IsCanceled = true }));
        touches.Clear();
        leftStick = rightStick = default;
    }

    /// <summary>Closes the frame's input and begins the next.</summary>
    public InputSnapshot NextFrame()
    {
        var before = Current.Scheme;
        var (pressedKeys, pressedButtons) = (keys.Take(), pad.Take());
        var areHeard = !IgnoresKeys();
        Current = new()
        {
            Pointer = pointer, PointerMoved = moved, IsPointerInside = inside, Wheel = wheel, IsCutShort = isCutShort,
            Mouse = mouse.Take(), Keys = areHeard ? pressedKeys : new(), Pad = areHeard ? pressedButtons : new(),
            Modifiers = typing.Aggregate(Modifiers, static (all, typed) => all | typed.Modifiers),
            LeftStick = areHeard ? leftStick : default, RightStick = areHeard ? rightStick : default,
            Touches = [.. touches.Values, .. lifted], Finger = TakeFinger(), Typing = [.. typing],
            Scheme = scheme, PadFamily = family,
        };
        (moved, wheel, isCutShort) = (false, default, false);
        lifted.Clear();
        typing.Clear();
        if (scheme != before) SchemeChanged?.Invoke(scheme);
        return Current;
    }

    private KeyModifiers Modifiers =>
        (keys.IsHeld(Key.Shift) ? KeyModifiers.Shift : 0) | (keys.IsHeld(Key.Control) ? KeyModifiers.Control : 0)
        | (keys.IsHeld(Key.Alt) ? KeyModifiers.Alt : 0) | (keys.IsHeld(Key.Command) ? KeyModifiers.Command : 0);

    private TouchPoint? TakeFinger()
    {
        if (pointing is not { } finger) return null;
        if (touches.TryGetValue(finger, out var held)) return held;
        pointing = null;
        return lifted.Find(touch => touch.Id == finger);
    }

    private PadButton Meaning(PadButton pressed) => pressed switch
    {
        PadButton.South when SwapsConfirm => PadButton.East,
        PadButton.East when SwapsConfirm => PadButton.South,
        _ => pressed,
    };

    private void MoveTrigger(PadButton trigger, float way)
    {
        if (pad.IsHeld(trigger) != way >= TriggerPoint) SetPad(trigger, way >= TriggerPoint);
    }
}
