using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Space;

/// <summary>
/// Looks along the z axis of its node and shows what it sees behind the canvases. Things that are to stay before it stand
/// below its node. Several cameras lie over each other by their order.
/// </summary>
public sealed class Camera : SpaceComponent
{
    private int order;
    private int uses;
    private float angle = 60, height = 10, near = 0.3f, far = 1000;
    private bool isParallel;
    private int mask = -1;
    private Rgba? background;
    private Rgba cover = Rgba.Clear;
    private Vector3 shaken;

    /// <summary>What it sees from top to bottom, in degrees.</summary>
    public float Angle { get => angle; set => Change(ref angle, value); }

    /// <summary>Sees without perspective, <see cref="Height"/> units high.</summary>
    public bool IsParallel { get => isParallel; set => Change(ref isParallel, value); }

    public float Height { get => height; set => Change(ref height, value); }

    public float Near { get => near; set => Change(ref near, value); }

    public float Far { get => far; set => Change(ref far, value); }

    /// <summary>A bit for each layer that it sees; see <see cref="Layers"/>.</summary>
    public int Mask { get => mask; set => Change(ref mask, value); }

    /// <summary>The order of the cameras: higher ones cover lower ones. Canvases share the same numbers, and cover cameras of their own number.</summary>
    public int Order
    {
        get => order;
        set
        {
            Change(ref order, value);
            Node?.Tree?.Space.Sort();
        }
    }

    /// <summary>The color that fills the picture first. Null draws over what earlier cameras have drawn, whatever is nearer there.</summary>
    public Rgba? Background { get => background; set => Change(ref background, value); }

    /// <summary>Lies over all that it sees: black at any opacity to dim the scene, clear for nothing.</summary>
    public Rgba Cover { get => cover; set => Change(ref cover, value); }

    /// <summary>It shows its picture there in place of the screen.</summary>
    public Texture? Target { get; set; }

    /// <summary>How far it is shaken from its place, in its own space.</summary>
    [NotCopied]
    public Vector3 Shaken { get => shaken; set => Change(ref shaken, value); }

    /// <summary>How many need it at the moment; see <see cref="Use"/>.</summary>
    public int Uses => uses;

    /// <summary>The transform from the world onto the screen, -1 to 1 on each axis.</summary>
    public Matrix4x4 View => ViewFor(Size.X / Size.Y);

    /// <summary>Switches the camera on. It stays on until all who called this have called <see cref="Release"/>.</summary>
    public void Use()
    {
        uses++;
        Node.Active = true;
    }

    public void Release()
    {
        uses = Math.Max(0, uses - 1);
        if (uses == 0) Node.Active = false;
    }

    /// <summary>Shakes the view without moving the node.</summary>
    public Tween Shake(Shake shake, double seconds)
    {
        Shaken = Vector3.Zero;
        return Tween.Shake(this, static camera => camera.Shaken, static (camera, value) => camera.Shaken = value, shake, seconds);
    }

    /// <summary>Returns where a point of the world is seen, in pixels from the lower left corner of the screen; null behind the camera.</summary>
    public Vector2? ToScreen(Vector3 point)
    {
        var seen = Vector4.Transform(point, View);
        return seen.W <= 0 ? null : (new Vector2(seen.X, seen.Y) / seen.W + Vector2.One) / 2 * Size;
    }

    /// <summary>All that is seen at a pixel of the screen stands on this ray.</summary>
    public Ray RayAt(Vector2 pixel)
    {
        var at = pixel / Size * 2 - Vector2.One;
        Matrix4x4.Invert(View, out var back);
        var (near, far) = (Point(new(at, -1, 1), back), Point(new(at, 1, 1), back));
        return new Ray(near, Vector3.Normalize(far - near));
    }

    /// <summary>How many units fit into the picture at a distance.</summary>
    public Vector2 SizeAt(float distance)
    {
        var height = IsParallel ? Height : 2 * distance * MathF.Tan(Angle * MathF.PI / 360);
        return new Vector2(height * Size.X / Size.Y, height);
    }

    /// <summary>How many pixels one unit of a place takes up, in steps, so that text need not be painted anew for every little move.</summary>
    internal float PixelsPerUnitAt(Transform place)
    {
        var distance = Vector3.Distance(place.WorldPosition, Transform.WorldPosition);
        var pixels = Size.Y / SizeAt(MathF.Max(near, distance)).Y * MathF.Abs(place.WorldScale.X);
        return MathF.Pow(2, MathF.Ceiling(MathF.Log2(MathF.Max(1e-4f, pixels)) * 4) / 4);
    }

    internal Vector3 Eye => Transform.ToWorld(Shaken);

    internal Vector2 Size => Target is { } target ? new(target.Width, target.Height) : Node.Tree?.ScreenSize ?? new(1920, 1080);

    protected override void OnEnabled()
    {
        Node.Tree!.Space.Add(this);
        Node.Tree.Repaint();
    }

    protected override void OnDisabled()
    {
        Node.Tree?.Space.Remove(this);
        Node.Tree?.Repaint();
    }

    private Matrix4x4 ViewFor(float aspect)
    {
        var turned = Transform.WorldRotation;
        var looks = Projection.Looking(Eye, Vector3.Transform(Vector3.UnitZ, turned), Vector3.Transform(Vector3.UnitY, turned));
        return looks * (IsParallel ? Projection.Parallel(Height, aspect, Near, Far) : Projection.Perspective(Angle, aspect, Near, Far));
    }

    private static Vector3 Point(Vector4 seen, in Matrix4x4 back)
    {
        var point = Vector4.Transform(seen, back);
        return new Vector3(point.X, point.Y, point.Z) / point.W;
    }
}
