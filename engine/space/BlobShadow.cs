using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Meshes;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Engine.Space;

/// <summary>Casts soft dark patches onto the ground: fainter and softer the higher a thing is, and away from the light.</summary>
internal sealed class BlobShadow
{
    private const int Steps = 8;
    private const float Lift = 0.03f, Strength = 0.62f;
    private static readonly Texture[] Patches = [.. Enumerable.Range(0, Steps).Select(step => Paint((step + 1f) / Steps))];
    private readonly Light light;
    private readonly Matrix4x4 ground;
    private readonly Vector3 lamp;
    private readonly HashSet<(int, int, DrawList)> taken = []; // what lies in a pile has one patch

    public BlobShadow(Light light)
    {
        this.light = light;
        lamp = light.Transform.WorldPosition;
        ground = new(1, 0, 0, 0, 0, 0, 1, 0, 0, 1, 0, 0, 0, light.Ground + Lift, 0, 1);
    }

    /// <summary>Draws the patch below a thing, and returns its box.</summary>
    public Bounds Cast(MeshRenderer thing, DrawList list)
    {
        if (thing.Mesh is not { } mesh) return default;
        var (center, reach) = (mesh.Bounds.Center, mesh.Bounds.Reach);
        ref readonly var world = ref thing.Transform.World;
        var height = Vector3.Transform(center, world).Y - light.Ground;
        if (height < 0) return default;
        var blur = 0.35f + height * 0.22f;
        var size = MathF.Min(reach.X, reach.Y);
        var middle = Fall(Vector3.Transform(center, world));
        if (!taken.Add(((int)MathF.Round(middle.X / size), (int)MathF.Round(middle.Y / size), list))) return default;
        Span<Vector2> corners = stackalloc Vector2[4];
        for (var i = 0; i < 4; i++)
        {
            var side = new Vector3(i is 1 or 2 ? 1 : -1, i > 1 ? 1 : -1, 0);
            corners[i] = Fall(Vector3.Transform(center + side * (reach + new Vector3(blur)), world));
        }
        ReadOnlySpan<Vector2> uvs = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)];
        var softness = Math.Clamp((int)(2 * blur / (size + blur) * Steps), 0, Steps - 1);
        list.World = ground;
        list.Polygon(corners, uvs, Patches[softness], Rgba.Black.WithAlpha(Strength / (1 + height * 0.08f)));
        var (low, high) = (Vector2.Min(Vector2.Min(corners[0], corners[1]), Vector2.Min(corners[2], corners[3])),
            Vector2.Max(Vector2.Max(corners[0], corners[1]), Vector2.Max(corners[2], corners[3])));
        return new Bounds(new((low.X + high.X) / 2, light.Ground, (low.Y + high.Y) / 2), new((high.X - low.X) / 2, 0.1f, (high.Y - low.Y) / 2));
    }

    private Vector2 Fall(Vector3 point)
    {
        var above = point.Y - light.Ground;
        var way = light.Kind == LightKind.Sun
            ? Vector3.Transform(Vector3.UnitZ, light.Transform.WorldRotation) is var shines ? shines / MathF.Max(0.1f, -shines.Y) : default
            : (point - lamp) / MathF.Max(1, lamp.Y - point.Y);
        return new Vector2(point.X + way.X * above, point.Z + way.Z * above);
    }

    /// <summary>A dark area whose edge takes up the given share of it.</summary>
    private static Texture Paint(float soft) => Texture.PaintLater("shade", 64, 64, canvas =>
    {
        var edge = 30 * soft;
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, edge / 4);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, MaskFilter = blur };
        canvas.DrawRoundRect(new SKRect(edge / 2, edge / 2, 64 - edge / 2, 64 - edge / 2), edge / 3, edge / 3, paint);
    });
}
