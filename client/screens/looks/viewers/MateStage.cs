using System.Numerics;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Utility;

namespace Corvane3.UI;

/// <summary>Where the viewer's companion stands. While it exists it has the 2D overlay camera and the lamps; it puts both back when destroyed.</summary>
public sealed class MateStage : Component
{
    public const float MinSize = 5, MaxSize = 20;

    private const float CameraDistance = 200, CameraHeightPerSize = 0.95f;
    private static readonly Vector2 MinOffset = new(-10, -20), MaxOffset = new(10, 0);

    private (Vector3 Position, Vector3 Angles, float Height) cameraBefore;

    /// <summary>Carries the companion and its floor when they are moved.</summary>
    public Node Carrier { get; set; } = null!;

    /// <summary>The companion's parent, which turns it.</summary>
    public Node Turntable { get; set; } = null!;

    /// <summary>The height above the floor that stays in the middle of the screen while zooming.</summary>
    public float FocusHeight { get; set; }

    /// <summary>The camera looks from the far side, so x grows to the left of the screen.</summary>
    public Vector2 Offset
    {
        get => new(Carrier.Transform.Position.X, Carrier.Transform.Position.Y);
        set => Carrier.Transform.Position = new Vector3(Vector2.Clamp(value, MinOffset, MaxOffset), 0);
    }

    /// <summary>How far the companion is turned, in degrees about the up axis.</summary>
    public float Turn
    {
        get;
        set => Turntable.Transform.Angles = new Vector3(0, field = value, 0);
    }

    /// <summary>Half of the height that the camera sees.</summary>
    public float Size
    {
        get => Camera.Height / 2;
        set
        {
            var size = Math.Clamp(value, MinSize, MaxSize);
            Camera.Height = 2 * size;
            Camera.Transform.Position = new Vector3(0, size * CameraHeightPerSize, CameraDistance);
            Transform.Position = Transform.Position with { Y = Camera.Transform.Position.Y - FocusHeight };
        }
    }

    private static CameraManager Cameras => Program.instance.camera_!;

    private static Camera Camera => Cameras.cameraDuelOverlay2D;

    public void ResetPose() => (Offset, Turn, Size) = (Vector2.Zero, 0, MaxSize);

    /// <summary>Keeps the stage under a column of the screen, whatever the zoom.</summary>
    public void CenterAt(float pixelX)
    {
        var screen = Node.Tree!.ScreenSize;
        Transform.Position = Transform.Position with { X = (screen.X / 2 - pixelX) * Camera.Height / screen.Y };
    }

    protected override void OnCreated()
    {
        cameraBefore = (Camera.Transform.Position, Camera.Transform.Angles, Camera.Height);
        Camera.Transform.Angles = new Vector3(0, 180, 0);
        Cameras.light.Active = true;
        CameraManager.DuelOverlay2DPlus();
        Tools.ChangeLayer(Node, GameLayers.Overlay2D);
        ResetPose();
    }

    protected override void OnDestroyed()
    {
        if (Program.Current?.camera_.Alive() != true) return;
        (Camera.Transform.Position, Camera.Transform.Angles, Camera.Height) = cameraBefore;
        Cameras.light.Active = Cameras.cameraMain.Node.Active;
        CameraManager.DuelOverlay2DMinus();
    }
}
