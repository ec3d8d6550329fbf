using System.Numerics;

namespace Corvane3.Engine.Input;

/// <summary>All input of one frame. It never changes.</summary>
public sealed class InputSnapshot
{
    public static readonly InputSnapshot Empty = new();

    /// <summary>The mouse in window pixels from the lower left corner.</summary>
    public Vector2 Pointer { get; init; }

    /// <summary>Whether the mouse moved in this frame.</summary>
    public bool PointerMoved { get; init; }

    /// <summary>Whether the mouse is over the window.</summary>
    public bool IsPointerInside { get; init; }

    /// <summary>How far the wheel was turned, in steps, y up.</summary>
    public Vector2 Wheel { get; init; }

    /// <summary>The window has lost the user. What they held counts as released, but not by them: it clicks and drops nothing.</summary>
    public bool IsCutShort { get; init; }

    public Buttons<MouseButton> Mouse { get; init; } = new();
    public Buttons<Key> Keys { get; init; } = new();
    public Buttons<PadButton> Pad { get; init; } = new();

    /// <summary>Those that are held, or were when a key of this frame went down: in a long frame a shortcut is pressed and let go.</summary>
    public KeyModifiers Modifiers { get; init; }

    /// <summary>The place of the left stick, from -1 to 1, y up.</summary>
    public Vector2 LeftStick { get; init; }

    public Vector2 RightStick { get; init; }

    public IReadOnlyList<TouchPoint> Touches { get; init; } = [];

    /// <summary>The finger that came down last. It points as the mouse does; others may rest on the screen, like a thumb that holds it.</summary>
    public TouchPoint? Finger { get; init; }

    public IReadOnlyList<Typing> Typing { get; init; } = [];
    public InputScheme Scheme { get; init; }
    public PadFamily PadFamily { get; init; }

    /// <summary>Where arrow keys, directional buttons and the left stick point: -1, 0 or 1 on each axis.</summary>
    public Vector2 Direction
    {
        get
        {
            var x = Axis(Key.Left, PadButton.Left, Key.Right, PadButton.Right, LeftStick.X);
            var y = Axis(Key.Down, PadButton.Down, Key.Up, PadButton.Up, LeftStick.Y);
            return new(x, y);
        }
    }

    private float Axis(Key lowKey, PadButton lowButton, Key highKey, PadButton highButton, float stick)
    {
        var low = IsOn(lowKey, lowButton);
        var high = IsOn(highKey, highButton);
        return low == high ? DeadZone.Apply(stick) : high ? 1 : -1;
    }

    /// <summary>True if the key or button is held. A quick tap within one frame counts too.</summary>
    private bool IsOn(Key key, PadButton button) =>
        Keys.IsHeld(key) || Keys.WasPressed(key) || Pad.IsHeld(button) || Pad.WasPressed(button);
}
