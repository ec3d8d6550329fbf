using System.Numerics;
using System.Runtime.InteropServices;
using Corvane3.Loop;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// What flat things look like, in paint order. Whoever collects sets <see cref="World"/> and <see cref="Opacity"/> for
/// each graphic; the graphic then says its areas in its own space, y up. A composer turns the list into a picture.
/// </summary>
public sealed class DrawList
{
    private readonly List<DrawVertex> vertices = [];
    private readonly List<DrawItem> items = [];
    private readonly List<Matrix4x4> worlds = [];
    private readonly List<DrawClip> clips = [];
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool worldIsListed;
    private int clip = -1;

    public ReadOnlySpan<DrawVertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public ReadOnlySpan<DrawItem> Items => CollectionsMarshal.AsSpan(items);
    public ReadOnlySpan<Matrix4x4> Worlds => CollectionsMarshal.AsSpan(worlds);
    public ReadOnlySpan<DrawClip> Clips => CollectionsMarshal.AsSpan(clips);

    /// <summary>The transform from the space of what is drawn next to the space of the list.</summary>
    public Matrix4x4 World
    {
        get => world;
        set
        {
            if (world == value) return;
            world = value;
            worldIsListed = false;
        }
    }

    /// <summary>Multiplied into all that is drawn next.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>How finely text and shapes are painted: screen pixels for one unit. Set before collecting.</summary>
    public float PixelsPerUnit { get; set; } = 1;

    /// <summary>Grows whenever the list is collected anew.</summary>
    public int Version { get; private set; }

    /// <summary>Empties the list and keeps its memory.</summary>
    public void Clear()
    {
        Version++;
        vertices.Clear();
        items.Clear();
        worlds.Clear();
        clips.Clear();
        world = Matrix4x4.Identity;
        worldIsListed = false;
        clip = -1;
        Opacity = 1;
    }

    /// <summary>Draws a plain area.</summary>
    public void Fill(Rect local, Rgba color) => Quad(local, Texture.White, Rect.Unit, color);

    /// <summary>Draws a picture, or the part of it that <paramref name="uv"/> names in fractions.</summary>
    public void Quad(Rect local, Texture picture, Rect uv, Rgba tint, Material? material = null) =>
        Quad(local, picture, uv, Rect.Unit, Bits(tint), material);

    /// <summary>Draws a picture of any outline: a convex polygon, each corner with its point of the picture.</summary>
    public void Polygon(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> uvs, Texture picture, Rgba tint, Material? material = null)
    {
        var color = Bits(tint);
        if (color >> 24 == 0 || corners.Length < 3) return;
        var first = vertices.Count;
        for (var i = 0; i < corners.Length; i++) vertices.Add(new(corners[i], uvs[i], uvs[i], color));
        items.Add(new(picture, material, ListedWorld(), clip, first, corners.Length));
    }

    /// <summary>Draws a sprite over the whole area; a frame that it has keeps its width.</summary>
    public void Sprite(Rect local, Sprite sprite, Rgba tint, Material? material = null)
    {
        if (sprite.IsSliced) NineSlice(local, sprite, tint, material);
        else Quad(local, sprite.Texture, sprite.Region, tint, material);
    }

    /// <summary>Hides all that is drawn next outside the area, until <see cref="PopClip"/>.</summary>
    public void PushClip(Rect local)
    {
        clips.Add(new(local, ListedWorld(), clip));
        clip = clips.Count - 1;
    }

    public void PopClip() => clip = clips[clip].Outer;

    private void Quad(Rect local, Texture picture, Rect uv, Rect place, uint color, Material? material)
    {
        if (color >> 24 == 0 || local.Width == 0 || local.Height == 0) return;
        var first = vertices.Count;
        vertices.Add(new(local.Min, uv.Min, place.Min, color));
        vertices.Add(new(new(local.Right, local.Bottom), new(uv.Right, uv.Bottom), new(place.Right, place.Bottom), color));
        vertices.Add(new(local.Max, uv.Max, place.Max, color));
        vertices.Add(new(new(local.Left, local.Top), new(uv.Left, uv.Top), new(place.Left, place.Top), color));
        items.Add(new(picture, material, ListedWorld(), clip, first, 4));
    }

    private void NineSlice(Rect local, Sprite sprite, Rgba tint, Material? material)
    {
        var (texture, region, border, scale) = sprite;
        // A frame wider than the area shrinks with it.
        var fit = MathF.Min(1, MathF.Min(
            local.Width * scale / MathF.Max(border.Horizontal, 0.001f), local.Height * scale / MathF.Max(border.Vertical, 0.001f)));
        ReadOnlySpan<float> xs = [local.Left, local.Left + border.Left * fit / scale, local.Right - border.Right * fit / scale, local.Right];
        ReadOnlySpan<float> ys = [local.Bottom, local.Bottom + border.Bottom * fit / scale, local.Top - border.Top * fit / scale, local.Top];
        ReadOnlySpan<float> us = [region.Left, region.Left + border.Left / texture.Width, region.Right - border.Right / texture.Width, region.Right];
        ReadOnlySpan<float> vs = [region.Bottom, region.Bottom + border.Bottom / texture.Height, region.Top - border.Top / texture.Height, region.Top];
        var color = Bits(tint);
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var part = Rect.FromEdges(xs[column], ys[row], xs[column + 1], ys[row + 1]);
                var place = new Rect((part.X - local.X) / local.Width, (part.Y - local.Y) / local.Height, part.Width / local.Width, part.Height / local.Height);
                Quad(part, texture, Rect.FromEdges(us[column], vs[row], us[column + 1], vs[row + 1]), place, color, material);
            }
        }
    }

    private int ListedWorld()
    {
        if (!worldIsListed) worlds.Add(world);
        worldIsListed = true;
        return worlds.Count - 1;
    }

    private uint Bits(Rgba color) =>
        Byte(color.R) | Byte(color.G) << 8 | Byte(color.B) << 16 | Byte(color.A * Opacity) << 24;

    private static uint Byte(float channel) => (uint)(Math.Clamp(channel, 0, 1) * 255 + 0.5f);
}
