using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3;

/// <summary>The cameras of the game: which of them are on, how they stand, shake and go dark.</summary>
public sealed partial class CameraManager : Manager
{
    /// <summary>The vertical field of view of the table's cameras, in degrees, on a screen that is at least this wide.</summary>
    private const float FieldOfView = 30, MinAspect = 16f / 9;

    private static readonly Vector3 Resting = new(0, 95, -37), RestingAngles = new(70, 0, 0);

    private ElementObjectManager? parts;
    private Vector2 fittedSize;
    private bool isSticking;
    private float darkness;
    private Rgba? backdrop;

    /// <summary>Where the main camera stands in a duel.</summary>
    public static Vector3 mainCameraDefaultPosition => Resting;

    public static Vector3 mainCameraDefaultAngle => RestingAngles;

    /// <summary>The 3D overlay hangs on the main camera, and whoever would place it leaves it alone.</summary>
    public static bool overlaySticking => Program.Current?.camera_ is { isSticking: true };

    public Camera cameraMain => Part("Main");

    /// <summary>Sees the background and all else that is flat, behind the interface.</summary>
    public Camera camera2D => Part("TwoD");

    public Camera cameraDuelOverlay3D => Part("Overlay3D");

    public Camera cameraDuelOverlayEffect3D => Part("OverlayEffect3D");

    public Camera cameraDuelOverlay2D => Part("Overlay2D");

    public Camera cameraDuelOverlayEffect2D => Part("OverlayEffect2D");

    /// <summary>The lamps of the scene, two below one node.</summary>
    public Node light => Parts.GetElement("Light")!;

    private ElementObjectManager Parts => parts ??= Node.Get<ElementObjectManager>()!;

    /// <summary>A plain color in place of the table, whatever dims it meanwhile.</summary>
    public Rgba? Backdrop
    {
        get => backdrop;
        set
        {
            backdrop = value;
            CoverTable();
        }
    }

    /// <summary>Gives every camera its own layer; the main one and the 2D one share the rest.</summary>
    public override void Initialize()
    {
        See(cameraDuelOverlay3D, GameLayers.Overlay3D);
        See(cameraDuelOverlayEffect3D, GameLayers.OverlayEffect3D);
        See(cameraDuelOverlay2D, GameLayers.Overlay2D);
        See(cameraDuelOverlayEffect2D, GameLayers.OverlayEffect2D);
        See(camera2D, GameLayers.TwoD);
        cameraMain.Mask = ~Layers.Mask(GameLayers.TwoD, GameLayers.Overlay3D, GameLayers.OverlayEffect3D, GameLayers.Overlay2D, GameLayers.OverlayEffect2D);
    }

    /// <summary>Turns the view to the table.</summary>
    public void ShiftTo3D() => Turn(threeD: true);

    /// <summary>Turns the view to the menus.</summary>
    public void ShiftTo2D() => Turn(threeD: false);

    /// <summary>
    /// Slowed down, the shaking would last for seconds, so only fast-forward changes its length.
    /// A heavy one has few swings, since all that is bright would flicker with them.
    /// </summary>
    public void ShakeCamera(bool heavy)
    {
        var seconds = (heavy ? 0.4 : 0.2) / Math.Max(1, Program.instance.TimeScale);
        Shake(Vector3.Zero);
        Tween.Shake(this, static manager => manager.cameraMain.Shaken, static (manager, by) => manager.Shake(by),
            heavy ? new Shake(5, 3) : new Shake(0.5f, 50), seconds).OnRealTime();
    }

    /// <summary>Dims the table, waits, and lights it again.</summary>
    public void BlackInOut(float delay, float fadeIn, float hold, float fadeOut)
    {
        FadeTable(0.75f, delay, fadeIn);
        FadeTable(0, delay + fadeIn + hold, fadeOut);
    }

    public void BlackOut(float delay, float duration) => FadeTable(0, delay, duration);

    /// <summary>Hangs the 3D overlay on the main camera, so that it follows all its moves and shakes, or puts it back.</summary>
    public void Duel3DOverlayStickWithMain(bool stick)
    {
        isSticking = stick;
        cameraDuelOverlay3D.Shaken = stick ? cameraMain.Shaken : Vector3.Zero;
        var overlay = cameraDuelOverlay3D.Node;
        overlay.SetParent(stick ? cameraMain.Node : Node);
        Stand(overlay, stick ? Vector3.Zero : Resting, stick ? Vector3.Zero : RestingAngles);
    }

    [Contract] public void Overlay3DReset() => Stand(cameraDuelOverlay3D.Node, Resting, RestingAngles);

    /// <summary>The camera that shows a layer.</summary>
    internal Camera CameraOf(int layer) => Layers.Name(layer) switch
    {
        GameLayers.TwoD => camera2D,
        GameLayers.Overlay3D => cameraDuelOverlay3D,
        GameLayers.OverlayEffect3D => cameraDuelOverlayEffect3D,
        GameLayers.Overlay2D => cameraDuelOverlay2D,
        GameLayers.OverlayEffect2D => cameraDuelOverlayEffect2D,
        _ => cameraMain,
    };

    /// <summary>Fits the view to the screen: a narrower one sees more from top to bottom, so that the whole width of the table stays in view.</summary>
    protected override void OnFrame()
    {
        var size = Node.Tree!.ScreenSize;
        if (size == fittedSize || size.X <= 0 || size.Y <= 0) return;
        fittedSize = size;
        var widening = MinAspect * size.Y / size.X;
        cameraMain.Angle = cameraDuelOverlay3D.Angle = cameraDuelOverlayEffect3D.Angle =
            widening <= 1.001f ? FieldOfView : float.RadiansToDegrees(2 * MathF.Atan(MathF.Tan(float.DegreesToRadians(FieldOfView / 2)) * widening));
    }

    private void Shake(Vector3 by)
    {
        cameraMain.Shaken = by;
        if (isSticking) cameraDuelOverlay3D.Shaken = by;
    }

    private static void See(Camera camera, string layer) => camera.Mask = Layers.Mask(layer);

    private static void Stand(Node node, Vector3 position, Vector3 angles)
    {
        node.Transform.Position = position;
        node.Transform.Angles = angles;
    }

    private void Turn(bool threeD)
    {
        cameraMain.Node.Active = light.Active = threeD;
        camera2D.Node.Active = !threeD;
    }

    private void FadeTable(float opacity, double delay, double seconds) => Tween.To(this, static manager => manager.darkness, static (manager, dark) =>
    {
        manager.darkness = dark;
        manager.CoverTable();
    }, opacity, seconds).Delayed(delay);

    private void CoverTable() => cameraMain.Cover = backdrop ?? Rgba.Black.WithAlpha(darkness);

    private static void FadeCover(Camera camera, float opacity, double delay, double seconds) =>
        Tween.To(camera, static camera => camera.Cover.A, static (camera, dark) => camera.Cover = Rgba.Black.WithAlpha(dark), opacity, seconds).Delayed(delay);

    private Camera Part(string label) => Parts.GetElement<Camera>(label)!;
}
