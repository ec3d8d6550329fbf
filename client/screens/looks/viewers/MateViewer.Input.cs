using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Dragging in the left half of the viewing area moves the companion; in the right half it turns and zooms. The sticks do the same.</summary>
public sealed partial class MateViewer
{
    private const float TapSeconds = 0.2f, DegreesPerPixel = -0.2f, SizePerPixel = -0.01f;
    private const float StickDegreesPerSecond = -200, StickSizePerSecond = -30, StickZoomThreshold = 0.3f;
    private static readonly Vector2 OffsetPerPixel = new(-0.01f, 0.02f), StickOffsetPerSecond = new(-50, 50);

    private Drag? drag;

    public override void PerFrameFunction()
    {
        if (Stage is not { } stage) return;
        if (View.ViewingArea.ToScreen(View.ViewingArea.Area.Center) is { } center) stage.CenterAt(center.X);
        if (!NeedResponseInput()) return;
        if (UserInput.WasGamepadButtonWestPressed) View.FocusOnInputField();
        if (mate.Alive())
        {
            if (UserInput.WasGamepadButtonNorthPressed) Tap();
            FollowPointer(stage);
            FollowSticks(stage);
        }
        base.PerFrameFunction();
    }

    /// <summary>Null when the pointer is outside of the viewing area; else whether it is in the right half.</summary>
    private bool? IsPointerInRightHalf() =>
        View.ViewingArea is var area && area.FromScreen(UserInput.MousePos) is { } point && area.Area.Contains(point) ? point.X > area.Area.Center.X : null;

    private void FollowPointer(MateStage stage)
    {
        if (UserInput.MouseLeftDown && IsPointerInRightHalf() is { } turns)
            drag = new Drag(turns, UserInput.MousePos, Frame.Clock.RealTime, stage.Offset, stage.Turn, stage.Size);
        if (drag is not { } start) return;
        var moved = UserInput.MousePos - start.Pointer;
        if (start.Turns) (stage.Turn, stage.Size) = (start.Turn + moved.X * DegreesPerPixel, start.Size + moved.Y * SizePerPixel);
        else stage.Offset = start.Offset + moved * OffsetPerPixel;
        if (UserInput.MouseLeftPressing) return;
        drag = null;
        if (Frame.Clock.RealTime - start.Time < TapSeconds) Tap();
    }

    /// <summary>Moves and turns the figure. The mouse wheel arrives as the right stick, for one frame a notch; over the list it only scrolls.</summary>
    private void FollowSticks(MateStage stage)
    {
        var seconds = (float)Frame.Clock.RealDelta;
        stage.Offset += UserInput.LeftScrollWheel * StickOffsetPerSecond * seconds;
        if (UserInput.SchemeName != UserInput.GamepadSchemeName && IsPointerInRightHalf() is null) return;
        stage.Turn += UserInput.RightScrolled.X * StickDegreesPerSecond;
        if (MathF.Abs(UserInput.RightScrollWheel.Y) > StickZoomThreshold) stage.Size += UserInput.RightScrolled.Y * StickSizePerSecond;
    }

    /// <summary>How things stood when the button was pressed.</summary>
    private sealed record Drag(bool Turns, Vector2 Pointer, double Time, Vector2 Offset, float Turn, float Size);
}
