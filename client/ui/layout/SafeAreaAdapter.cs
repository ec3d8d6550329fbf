using System.Numerics;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Keeps a panel out of the parts of the screen that the device covers, or lets it reach beyond the edge by as much.</summary>
public sealed class SafeAreaAdapter : Component, IFlat
{
    private const float CanvasHeight = 1080;

    public enum Mode { None, SafeArea, MinOnly, MaxOnly, MinOutside, MaxOutside }

    public Mode verticalMode { get; set; } = Mode.SafeArea;
    public Mode horizontalMode { get; set; } = Mode.SafeArea;

    /// <summary>The covered part at the left, in units of the canvas.</summary>
    [Contract]
    public static float GetSafeAreaLeftOffset() => Program.Current is { Screen: { } screen } ? screen.SafeArea.Left * CanvasHeight / screen.Size.Y : 0;

    public static float GetSafeAreaRightOffset() =>
        Program.Current is { Screen: { } screen } ? (screen.Size.X - screen.SafeArea.Right) * CanvasHeight / screen.Size.Y : 0;

    public void ApplySafeArea()
    {
        if (Program.Current is not { Screen: { } screen } || screen.SafeArea is not { Width: > 0, Height: > 0 } safe) return;
        var canvasWidth = (float)((int)(screen.Size.X * CanvasHeight) / (int)screen.Size.Y);
        var (left, right) = Inset(horizontalMode, safe.Left * canvasWidth / safe.Width, (safe.Right - screen.Size.X) * canvasWidth / safe.Width);
        var (bottom, top) = Inset(verticalMode, safe.Bottom * CanvasHeight / safe.Height, (safe.Top - screen.Size.Y) * CanvasHeight / safe.Height);
        Rect!.OffsetMin = new Vector2(left, bottom);
        Rect.OffsetMax = new Vector2(right, top);
    }

    protected override void OnCreated()
    {
        SystemEvent.OnSafeAreaUpdate += ApplySafeArea;
        ApplySafeArea();
    }

    protected override void OnDestroyed() => SystemEvent.OnSafeAreaUpdate -= ApplySafeArea;

    private static (float Min, float Max) Inset(Mode mode, float min, float max) => mode switch
    {
        Mode.None => (0, 0),
        Mode.MinOnly => (min, 0),
        Mode.MaxOnly => (0, max),
        Mode.MinOutside => (-min, max),
        Mode.MaxOutside => (min, -max),
        _ => (min, max),
    };
}
