using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3;

/// <summary>The user's input in this frame. Without a program there is none.</summary>
public static class UserInput
{
    [Contract] public const string KeyboardSchemeName = "Keyboard&Mouse";
    public const string GamepadSchemeName = "Gamepad";
    [Contract] public const string TouchSchemeName = "Touch";

    /// <summary>The longest time between the clicks of a double click, as most systems have it. A slow frame may hold up the second one.</summary>
    public const double DoubleClickSeconds = 0.5;

    /// <summary>A notch of the wheel counts for as much as a frame of the stick at 60 frames a second.</summary>
    private const float SecondsPerNotch = 1 / 60f;

    private static InputReader? Reader => Program.Current?.Input;

    private static InputSnapshot Now => Reader?.Now ?? InputSnapshot.Empty;

    public static event Action OnMouseCursorHide
    {
        add { if (Reader is { } reader) reader.KeysTookOver += value; }
        remove { if (Reader is { } reader) reader.KeysTookOver -= value; }
    }

    public static event Action OnMouseMovedAction
    {
        add { if (Reader is { } reader) reader.MouseMoved += value; }
        remove { if (Reader is { } reader) reader.MouseMoved -= value; }
    }

    /// <summary>Raised with the name of the new control scheme.</summary>
    public static event Action<string> OnControlDeviceChange
    {
        add { if (Reader is { } reader) reader.ControlDeviceChanged += value; }
        remove { if (Reader is { } reader) reader.ControlDeviceChanged -= value; }
    }

    [Contract] public static event Action OnDragStart
    {
        add { if (Reader is { } reader) reader.DragStarted += value; }
        remove { if (Reader is { } reader) reader.DragStarted -= value; }
    }

    [Contract] public static event Action OnDragEnd
    {
        add { if (Reader is { } reader) reader.DragEnded += value; }
        remove { if (Reader is { } reader) reader.DragEnded -= value; }
    }

    public static string SchemeName => Now.Scheme.Name();
    public static PadFamily gamepadType => Now.PadFamily;
    public static bool IsCursorLocked => Reader is { IsCursorLocked: true };

    [Contract] public static Vector2 MoveInput => Now.Direction;
    public static Vector2 MousePos => Reader?.Pointer ?? Vector2.Zero;
    public static Vector2 LeftScrollWheel => Now.LeftStick;
    public static Vector2 RightStick => Now.RightStick;
    public static Vector2 RightScrollWheel => RightStick != Vector2.Zero ? RightStick : Now.Wheel;

    /// <summary>What the right stick or the wheel has done in this frame, in seconds of a stick that is held all the way.</summary>
    public static Vector2 RightScrolled => RightStick != Vector2.Zero ? RightStick * (float)Frame.Clock.RealDelta : Now.Wheel * SecondsPerNotch;

    public static bool WasCancelPressed => Reader is { IsCancelled: true };
    public static bool WasFullScreenPressed => Now.Keys.WasPressed(Key.F11);
    public static bool WasSubmitPressed => !InputFieldActivating && (Now.Keys.WasPressed(Key.Enter) || Now.Pad.WasPressed(PadButton.South));
    public static bool WasLeftPressed => Reader?.WentTo(MoveDirection.Left) == true;
    public static bool WasRightPressed => Reader?.WentTo(MoveDirection.Right) == true;
    public static bool WasUpPressed => Reader?.WentTo(MoveDirection.Up) == true;
    public static bool WasDownPressed => Reader?.WentTo(MoveDirection.Down) == true;

    public static bool WasGamepadButtonWestPressed => Now.Pad.WasPressed(PadButton.West);
    public static bool WasGamepadButtonNorthPressed => Now.Pad.WasPressed(PadButton.North);
    public static bool WasLeftStickPressed => Now.Pad.WasPressed(PadButton.LeftStick);
    public static bool WasRightStickPressed => Now.Pad.WasPressed(PadButton.RightStick);
    public static bool WasLeftShoulderPressed => Now.Pad.WasPressed(PadButton.LeftShoulder);
    public static bool WasRightShoulderPressed => Now.Pad.WasPressed(PadButton.RightShoulder);
    public static bool WasLeftShoulderPressing => Now.Pad.IsHeld(PadButton.LeftShoulder);
    public static bool WasRightShoulderPressing => Now.Pad.IsHeld(PadButton.RightShoulder);
    public static bool WasLeftTriggerPressed => Now.Pad.WasPressed(PadButton.LeftTrigger);
    public static bool WasRightTriggerPressed => Now.Pad.WasPressed(PadButton.RightTrigger);
    public static bool WasGamepadSelectPressed => Now.Pad.WasPressed(PadButton.Back);
    public static bool WasGamepadStartPressed => Now.Pad.WasPressed(PadButton.Start);

    /// <summary>The mouse moves or a finger is on the screen: what is under them now was meant, and did not slide there.</summary>
    public static bool IsPointerMoving => Now.PointerMoved || Now.Finger is not null;

    // A finger counts as the left button.
    public static bool MouseLeftDown => Now.Mouse.WasPressed(MouseButton.Left) || Reader is { TouchBegan: true };
    public static bool MouseLeftPressing => Now.Mouse.IsHeld(MouseButton.Left) || Now.Finger is { IsDown: true };
    public static bool MouseLeftUp => Now.Mouse.WasReleased(MouseButton.Left) || Now.Finger is { IsDown: false };
    [Contract] public static bool MouseRightDown => Reader is { IsRightMouseDown: true };
    [Contract] public static bool MouseRightPressing => Now.Mouse.IsHeld(MouseButton.Right);
    [Contract] public static bool MouseRightUp => Now.Mouse.WasReleased(MouseButton.Right);
    [Contract] public static bool MouseMiddleDown => Now.Mouse.WasPressed(MouseButton.Middle);
    [Contract] public static bool MouseMiddlePressing => Now.Mouse.IsHeld(MouseButton.Middle);
    [Contract] public static bool MouseMiddleUp => Now.Mouse.WasReleased(MouseButton.Middle);

    /// <summary>The camera that shows the table.</summary>
    public static Camera? CameraMain => Program.Current?.Tree.Space.MainCamera;

    /// <summary>
    /// The thing in space under the pointer, unless something of the interface lies over it. A press looks it up anew: a finger has
    /// hovered over nothing before, and the mouse may have moved in the same frame.
    /// </summary>
    public static Node? HoverObject =>
        CameraMain is { IsActive: true } camera && camera.Node.Get<Picker>() is { } picker
        && (MouseLeftDown || Now.Mouse.WasPressed(MouseButton.Right) ? picker.Pick(MousePos) : picker.Hovered) is { } node && node.Alive() ? node : null;

    /// <summary>Pixels that the pointer may go before it drags something. A finger trembles more than the mouse.</summary>
    public static float DragThreshold(float ofMouse) =>
        Now.Finger is not null && Program.Current is { } game ? Math.Max(ofMouse, game.Tree.Events.FingerTremble) : ofMouse;

    /// <summary>The user has seen enough of what is playing.</summary>
    public static bool WasSkipPressed => MouseLeftDown || WasSubmitPressed;

    /// <summary>A text field has the keys.</summary>
    public static bool InputFieldActivating => Reader is { IsEditing: true };

    /// <summary>Set before code moves the selection as keys or pad would.</summary>
    public static bool NextSelectionIsAxis
    {
        get => Reader is { NextSelectionIsAxis: true };
        set { if (Reader is { } reader) reader.NextSelectionIsAxis = value; }
    }

    /// <summary>The pointer drags a thing of the game.</summary>
    public static bool Draging
    {
        get => Reader is { IsDragging: true };
        set { if (Reader is { } reader) reader.IsDragging = value; }
    }

    /// <summary>True if somebody plays with keys or pad, so that a screen must select a control to begin with.</summary>
    public static bool NeedDefaultSelect() => Reader is { NeedsDefaultSelect: true };

    /// <summary>Shakes the pad in use, if the player plays with one and wants to feel it. A new call ends the last.</summary>
    public static void Rumble(float lowFrequency, float highFrequency, float duration)
    {
        if (Now.Scheme == InputScheme.Gamepad && Config.Get(ClientOptions.Rumble)) Reader?.Motors(lowFrequency, highFrequency, duration);
    }

    public static void RumbleForUp() => Rumble(0.1f, 1, 0.1f);

    public static void RumbleForDown() => Rumble(1, 0.1f, 0.1f);

    public static void SetMoveRepeatSpeed(float speed) => Reader?.SetRepeatSpeed(speed);

    /// <summary>Waits in game time, or until <see cref="WasSkipPressed"/>. The press that has led here does not count.</summary>
    public static async Task DelayOrClick(double seconds, CancellationToken token = default)
    {
        var end = Frame.Clock.Time + seconds;
        await Frame.Next(token);
        await Frame.Until(() => WasSkipPressed || Frame.Clock.Time >= end, token);
    }

    /// <summary>True for the first who asks in the frame in which the user wants to go back.</summary>
    public static bool TakeBack() => Reader?.TakeBack() == true;
}
