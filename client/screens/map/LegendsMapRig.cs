using System.Numerics;
using Corvane3;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Space;
using Corvane3.Loop;
using Corvane3.Media.Map;
using Corvane3.Utility;

namespace Kestrel.Legends;

/// <summary>The map in the scene: its picture, the names on it, and the camera that the player moves.</summary>
public sealed class LegendsMapRig : Component
{
    public const float PlaneHeightUnits = 10;

    /// <summary>How far up from a hit a control is looked for.</summary>
    private const int ControlDepth = 4;

    private readonly LegendsMapInput input = new();
    private readonly List<(MoorPlace Place, SpaceText Text)> names = [];
    private Vector2 lastScreen;
    private float opacity;
    private Tween? fade;

    public Camera MapCamera { get; set; } = null!;

    public SpriteRenderer Plane { get; set; } = null!;

    /// <summary>The inactive prototype of a place's name.</summary>
    public SpaceText PlaceName { get; set; } = null!;

    /// <summary>How far keys move the map in a second, in heights of the view.</summary>
    public float KeyPanViewsPerSecond { get; set; } = 0.9f;

    /// <summary>The part of the view's size that is left after a second of zooming in by keys or stick.</summary>
    public float KeyZoomPerSecond { get; set; } = 0.3f;

    /// <summary>How fast the view follows its target, per second.</summary>
    public float Smoothing { get; set; } = 12;

    public LegendsMapCamera View { get; } = new();

    /// <summary>The screen sets it every frame.</summary>
    public bool InputEnabled { get; set; }

    /// <summary>Fits the plane to the picture, and shows as much of it as the screen can.</summary>
    public void ShowPicture(Texture? picture)
    {
        var size = new Vector2(picture is { Height: > 0 } ? PlaneHeightUnits * picture.Width / picture.Height : PlaneHeightUnits, PlaneHeightUnits);
        (Plane.Sprite, Plane.Size) = (picture is null ? null : new Sprite(picture), size);
        View.SetPlane(size.X, size.Y);
        foreach (var place in MoorPlace.All) names.Add((place, AddName(place)));
        Tools.ChangeLayer(Node, GameLayers.Map);
        MapCamera.Mask = Layers.Mask(GameLayers.Map);
        SetOpacity(0);
        FollowScreen();
        View.Reset();
    }

    /// <summary>Draws the map just above what the base camera sees, and so below the interface.</summary>
    public void AttachToStack(Camera baseCamera) => (MapCamera.Order, MapCamera.Enabled) = (baseCamera.Order + 1, true);

    public void DetachFromStack() => MapCamera.Enabled = false;

    public void FadeTo(float target, float seconds)
    {
        fade?.Kill();
        foreach (var (place, text) in names) text.Text = Loc.Text(place.Name);
        fade = Tween.To(this, static rig => rig.opacity, static (rig, value) => rig.SetOpacity(value), target, seconds).OnRealTime();
    }

    protected override void OnCreated() => input.IsPointerBlocked = pixel => Node.Tree!.Events.NodesAt(pixel).Any(IsControl);

    protected override void OnDisabled()
    {
        input.Cancel();
        DetachFromStack();
    }

    protected override void OnFrame()
    {
        var seconds = (float)Frame.Clock.RealDelta;
        FollowScreen();
        if (InputEnabled) Move(input.Read(Node.Tree!.Events.Input), seconds);
        else input.Cancel();
        View.Step(seconds, Smoothing);
        MapCamera.Height = View.ViewHeight;
        MapCamera.Transform.Position = new Vector3(View.Center, MapCamera.Transform.Position.Z);

        // Names grow more slowly than the land.
        var scale = new Vector3(MathF.Pow(View.Size / View.MaxSize, 0.7f));
        foreach (var (place, text) in names)
        {
            text.Transform.Scale = scale;
            text.Transform.Position = text.Transform.Position with { X = View.InSight(PositionOf(place).X, text.Width * scale.X) };
        }
    }

    private static bool IsControl(Node? node)
    {
        for (var depth = 0; depth < ControlDepth && node is not null; depth++, node = node.Parent)
            if (node.Get<Control>() is not null) return true;
        return false;
    }

    private void Move(LegendsMapInput.Frame frame, float seconds)
    {
        View.PanByScreen(frame.DragDeltaPx, lastScreen.Y);
        if (frame.KeyPan != Vector2.Zero) View.Pan(Vector2.Normalize(frame.KeyPan) * View.ViewHeight * KeyPanViewsPerSecond * seconds);
        if (frame.HasZoom) View.ZoomAtScreen(frame.ZoomFactor, frame.ZoomFocusPx, lastScreen);
        if (LegendsMapInput.ReadZoom(Node.Tree!.Events.Input) is var zoom and not 0)
            View.ZoomAtScreen(MathF.Pow(KeyZoomPerSecond, zoom * seconds), lastScreen / 2, lastScreen);
    }

    private void FollowScreen()
    {
        if (Node.Tree!.ScreenSize == lastScreen) return;
        lastScreen = Node.Tree.ScreenSize;
        if (lastScreen.Y > 0) View.SetAspect(lastScreen.X / lastScreen.Y);
    }

    private Vector2 PositionOf(MoorPlace place) =>
        (place.NameAt / MoorTerrain.Size - new Vector2(0.5f)) * new Vector2(View.PlaneWidth, -View.PlaneHeight);

    private SpaceText AddName(MoorPlace place)
    {
        var node = PlaceName.Node.Clone();
        node.SetParent(Node);
        node.Transform.Position = new Vector3(PositionOf(place), PlaceName.Transform.Position.Z);
        node.Active = true;
        return node.Get<SpaceText>()!;
    }

    private void SetOpacity(float value)
    {
        opacity = value;
        Plane.Tint = Plane.Tint.WithAlpha(value);
        foreach (var (_, text) in names) text.Tint = text.Tint.WithAlpha(value);
    }
}
