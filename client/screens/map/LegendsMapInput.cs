using System.Numerics;
using Corvane3.Engine.Input;

namespace Kestrel.Legends;

/// <summary>Turns touch, mouse and keys into one frame of map gestures. A drag or pinch that begins over a control never moves the map.</summary>
public sealed class LegendsMapInput
{
    private const float WheelZoomPerNotch = 0.85f, MaxNotches = 3, RawWheelThreshold = 60, RawUnitsPerNotch = 120;

    private bool mouseDragging, mouseDragBlocked, touchBlocked;
    private Vector2 lastMousePos, lastTouchMid;
    private int touchCount;
    private float lastTouchDist;

    /// <summary>Whether there is a control at a pixel. Asked only when a gesture begins.</summary>
    public Func<Vector2, bool> IsPointerBlocked { get; set; } = static _ => false;

    public Frame Read(InputSnapshot input)
    {
        var frame = ReadTouch([.. input.Touches.Where(touch => touch.IsDown).Take(2).Select(touch => touch.Position)]);
        return touchCount > 0 ? frame : new Frame(ReadDrag(input), ReadKeys(input), ReadWheel(input.Wheel.Y), input.Pointer);
    }

    /// <summary>How strongly the keys + and −, or the right stick, zoom in: from -1 to 1.</summary>
    public static float ReadZoom(InputSnapshot input) =>
        Math.Clamp((input.Keys.IsHeld(Key.Equals) ? 1 : 0) - (input.Keys.IsHeld(Key.Minus) ? 1 : 0) + input.RightStick.Y, -1, 1);

    public void Cancel() => (mouseDragging, mouseDragBlocked, touchBlocked, touchCount) = (false, false, false, 0);

    private static float ReadWheel(float wheel)
    {
        if (Math.Abs(wheel) >= RawWheelThreshold) wheel /= RawUnitsPerNotch;
        return Math.Abs(wheel) > 0.001f ? MathF.Pow(WheelZoomPerNotch, Math.Clamp(wheel, -MaxNotches, MaxNotches)) : 1;
    }

    /// <summary>Returns the direction given by letters, arrow keys, or the left stick of a pad.</summary>
    private static Vector2 ReadKeys(InputSnapshot input)
    {
        var letters = new Vector2(Held(Key.D) - Held(Key.A), Held(Key.W) - Held(Key.S));
        return Vector2.Clamp(letters + input.Direction, -Vector2.One, Vector2.One);

        int Held(Key letter) => input.Keys.IsHeld(letter) ? 1 : 0;
    }

    /// <summary>When the number of fingers changes, the gesture goes on from their new middle without a jump.</summary>
    private Frame ReadTouch(Vector2[] fingers)
    {
        var frame = Frame.None;
        if (fingers.Length > 0)
        {
            var (middle, distance) = ((fingers[0] + fingers[^1]) / 2, Vector2.Distance(fingers[0], fingers[^1]));
            if (touchCount == 0) touchBlocked = fingers.Any(IsPointerBlocked);
            else if (touchCount == fingers.Length && !touchBlocked)
                frame = new Frame(middle - lastTouchMid, Vector2.Zero, distance > 1 && lastTouchDist > 1 ? lastTouchDist / distance : 1, middle);
            (lastTouchMid, lastTouchDist) = (middle, distance);
        }
        touchCount = fingers.Length;
        return frame;
    }

    private Vector2 ReadDrag(InputSnapshot input)
    {
        var delta = Vector2.Zero;
        var isHeld = input.Mouse.IsHeld(MouseButton.Left);
        if (input.Mouse.WasPressed(MouseButton.Left)) (mouseDragging, mouseDragBlocked) = (true, IsPointerBlocked(input.Pointer));
        else if (mouseDragging && isHeld && !mouseDragBlocked) delta = input.Pointer - lastMousePos;
        mouseDragging &= isHeld;
        lastMousePos = input.Pointer;
        return delta;
    }

    /// <summary>The gestures of one frame, in pixels. The zoom factor multiplies the size of the view.</summary>
    public readonly record struct Frame(Vector2 DragDeltaPx, Vector2 KeyPan, float ZoomFactor, Vector2 ZoomFocusPx)
    {
        public static Frame None => new(Vector2.Zero, Vector2.Zero, 1, Vector2.Zero);

        public bool HasZoom => Math.Abs(ZoomFactor - 1) > 1e-6f;
    }
}
