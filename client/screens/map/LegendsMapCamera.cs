using System.Numerics;
using Corvane3;

namespace Kestrel.Legends;

/// <summary>
/// The view onto the map, in world units around the plane's center. Input moves a target view, and the live view follows it.
/// A size is half the visible height. Both views always lie inside the plane.
/// </summary>
public sealed class LegendsMapCamera
{
    private const float MinSizeFraction = 0.0625f, MinPlane = 0.001f, MinAspect = 0.01f, Tolerance = 0.0001f, NameMargin = 0.012f;

    public LegendsMapCamera() => Reset();

    public float PlaneWidth { get; private set; } = 10;

    public float PlaneHeight { get; private set; } = 10;

    public float Aspect { get; private set; } = 16f / 9;

    public Vector2 Center { get; private set; }

    public float Size { get; private set; }

    public Vector2 TargetCenter { get; private set; }

    public float TargetSize { get; private set; }

    public float MinSize => PlaneHeight * MinSizeFraction;

    public float MaxSize => Math.Max(MinSize, Math.Min(PlaneHeight / 2, PlaneWidth / 2 / Aspect));

    [Contract] public float ViewWidth => ViewHeight * Aspect;

    public float ViewHeight => Size * 2;

    public static float WorldPerPixel(float size, float screenHeight) => 2 * size / screenHeight;

    public void Reset() => Restore(Vector2.Zero, MaxSize);

    public void Restore(Vector2 center, float size)
    {
        Center = center;
        Size = size;
        TargetCenter = center;
        TargetSize = size;
        ClampAll();
    }

    public void SetPlane(float width, float height)
    {
        (PlaneWidth, PlaneHeight) = (Math.Max(MinPlane, width), Math.Max(MinPlane, height));
        ClampAll();
    }

    public void SetAspect(float aspect)
    {
        Aspect = Math.Max(MinAspect, aspect);
        ClampAll();
    }

    public void Pan(Vector2 delta)
    {
        TargetCenter += delta;
        ClampTarget();
    }

    /// <summary>Moves the map with the pointer: dragging right moves the view left.</summary>
    public void PanByScreen(Vector2 pixels, float screenHeight)
    {
        if (screenHeight > 0) Pan(-pixels * WorldPerPixel(TargetSize, screenHeight));
    }

    /// <summary>Zooms about the focus, which keeps its place on screen. A zoom beyond a limit moves nothing.</summary>
    public void ZoomAt(float factor, Vector2 focus)
    {
        var size = Math.Clamp(TargetSize * factor, MinSize, MaxSize);
        if (factor <= 0 || Math.Abs(size - TargetSize) < 1e-6f * Math.Max(size, TargetSize)) return;
        (TargetCenter, TargetSize) = (focus + (TargetCenter - focus) * (size / TargetSize), size);
        ClampTarget();
    }

    public void ZoomAtScreen(float factor, Vector2 pixel, Vector2 screen) => ZoomAt(factor, ScreenToWorld(pixel, screen, TargetCenter, TargetSize));

    [Contract] public Vector2 ScreenToWorld(Vector2 pixel, Vector2 screen) => ScreenToWorld(pixel, screen, Center, Size);

    public Vector2 ScreenToWorld(Vector2 pixel, Vector2 screen, Vector2 center, float size) =>
        screen.X <= 0 || screen.Y <= 0 ? center : center + (pixel / screen - new Vector2(0.5f)) * HalfView(size) * 2;

    /// <summary>Moves the live view towards the target, independent of the frame rate.</summary>
    public void Step(float seconds, float sharpness)
    {
        var share = 1 - MathF.Exp(-Math.Max(seconds, 0) * Math.Max(sharpness, 0));
        (Center, Size) = (Vector2.Lerp(Center, TargetCenter, share), float.Lerp(Size, TargetSize, share));
        if (Vector2.DistanceSquared(Center, TargetCenter) < 1e-8f) Center = TargetCenter;
        if (Math.Abs(Size - TargetSize) < 1e-5f) Size = TargetSize;
        ClampLive();
    }

    /// <summary>Moves the name of a place away from an edge that would cut it. It leaves the view together with its place.</summary>
    public float InSight(float x, float width)
    {
        var room = Math.Max(0, (ViewWidth - width) / 2 - NameMargin * ViewHeight);
        return x + Math.Clamp(Math.Clamp(x, Center.X - room, Center.X + room) - x, -width / 2, width / 2);
    }

    public bool IsInside(Vector2 center, float size) =>
        Vector2.Abs(center) + HalfView(size) is var reach && reach.X <= PlaneWidth / 2 + Tolerance && reach.Y <= PlaneHeight / 2 + Tolerance;

    public void ClampAll()
    {
        ClampTarget();
        ClampLive();
    }

    public void ClampTarget() => (TargetCenter, TargetSize) = Clamped(TargetCenter, TargetSize);

    public void ClampLive() => (Center, Size) = Clamped(Center, Size);

    private Vector2 HalfView(float size) => new(size * Aspect, size);

    private (Vector2 Center, float Size) Clamped(Vector2 center, float size)
    {
        size = Math.Clamp(size, MinSize, MaxSize);
        var room = Vector2.Max(Vector2.Zero, new Vector2(PlaneWidth, PlaneHeight) / 2 - HalfView(size));
        return (Vector2.Clamp(center, -room, room), size);
    }
}
