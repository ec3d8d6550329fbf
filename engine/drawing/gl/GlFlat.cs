using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Draws flat things: their corners are placed and clipped here, so that what looks alike goes out in one call.</summary>
internal sealed class GlFlat : IDisposable
{
    private static readonly Rect Everywhere = new(-1e9f, -1e9f, 2e9f, 2e9f);
    private readonly GL gl;
    private readonly GlTextureCache pictures;
    private readonly GlMaterials materials;
    private readonly uint array, vertexBuffer, indexBuffer;
    private readonly List<GlVertex> vertices = [];
    private readonly List<uint> indices = [];
    private readonly GlBatches batches = new();
    private readonly List<GlVertex> polygon = [], spare = [];
    private readonly Dictionary<int, ClipPlanes> clips = [];

    public GlFlat(GL gl, GlTextureCache pictures, GlMaterials materials)
    {
        this.gl = gl;
        this.pictures = pictures;
        this.materials = materials;
        pictures.BeforeMove = Flush;
        array = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        DescribeVertices();
    }

    /// <summary>Draws onto a picture that has its first row on top, as the screen has not.</summary>
    public bool IsUpsideDown { get; set; }

    /// <summary>Brings the pictures of a list to the GPU before anything is drawn: between two drawings that waits for the first.</summary>
    public void Prepare(DrawList list, in Matrix4x4 view, int width, int height)
    {
        var placement = new Placement(view, width, height);
        foreach (ref readonly var item in list.Items)
        {
            if (item.Texture == Texture.White) continue;
            Place(list, item, placement.For(list, item, out _));
            if (!IsOutside()) pictures.Find(item.Texture, Shrink(item.Texture, width, height));
        }
    }

    public void Draw(DrawList list, in Matrix4x4 view, int width, int height)
    {
        clips.Clear();
        var placement = new Placement(view, width, height);
        foreach (ref readonly var item in list.Items)
        {
            var matrix = placement.For(list, item, out var isExact);
            Place(list, item, matrix);
            if (IsOutside()) continue;
            var shrink = Shrink(item.Texture, width, height);
            if (item.Clip >= 0 && !ClipFor(list, item.Clip, view).Cut(polygon, spare)) continue;
            Add(item, shrink, isExact, !item.Texture.KeepsPixels && IsTurned(matrix)); // text has smooth edges of its own
        }
        Flush();
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertexBuffer);
        gl.DeleteBuffer(indexBuffer);
    }

    private void Place(DrawList list, in DrawItem item, in Matrix4x4 matrix)
    {
        polygon.Clear();
        foreach (ref readonly var corner in list.Vertices.Slice(item.First, item.Count))
        {
            var position = Vector4.Transform(corner.Position, matrix);
            polygon.Add(new() { Position = position, Uv = corner.Uv, Place = corner.Place, Tint = corner.Color });
        }
        Flatten();
    }

    /// <summary>Removes the perspective from a polygon that is seen straight on, which is drawn faster without.</summary>
    private void Flatten()
    {
        var corners = CollectionsMarshal.AsSpan(polygon);
        var depth = corners[0].Position.W;
        foreach (ref readonly var corner in corners)
            if (corner.Position.W != depth || depth <= 0) return;
        foreach (ref var corner in corners) corner.Position /= depth;
    }

    /// <summary>Whether all corners lie beyond one edge of the screen.</summary>
    private bool IsOutside()
    {
        int left = 0, right = 0, low = 0, high = 0;
        foreach (ref readonly var corner in CollectionsMarshal.AsSpan(polygon))
        {
            var (x, y, w) = (corner.Position.X, corner.Position.Y, corner.Position.W);
            if (x <= -w) left++;
            if (x >= w) right++;
            if (y <= -w) low++;
            if (y >= w) high++;
        }
        var all = polygon.Count;
        return left == all || right == all || low == all || high == all;
    }

    /// <summary>How many pixels of the picture fall on one of the screen, along the first edge.</summary>
    private float Shrink(Texture texture, int width, int height)
    {
        var (a, b) = (polygon[0], polygon[1]);
        if (texture.Width <= 4 || a.Position.W <= 0 || b.Position.W <= 0) return 1;
        var pixels = (b.Uv - a.Uv) * new Vector2(texture.Width, texture.Height);
        var seen = (Seen(b) - Seen(a)) * new Vector2(width, height) / 2;
        return seen == default ? 1 : pixels.Length() / seen.Length();
    }

    private ClipPlanes ClipFor(DrawList list, int clip, in Matrix4x4 view)
    {
        if (!clips.TryGetValue(clip, out var planes)) clips[clip] = planes = new ClipPlanes(list, clip, view);
        return planes;
    }

    private void Add(in DrawItem item, float shrink, bool isExact, bool isTurned)
    {
        var isPlain = item.Texture == Texture.White && item.Material == null;
        var picture = isPlain ? null : pictures.Find(item.Texture, shrink);
        var tint = polygon[0].Tint;
        var isOpaque = picture is null or { IsOpaque: true } && !isTurned && tint >> 24 == 255 && item.Material == null;
        var look = new GlDrawState(item.Material, picture?.Texture ?? 0, isPlain || tint != uint.MaxValue, isOpaque, isExact, isTurned);
        var batch = batches.For(look, Bounds());
        var first = (uint)vertices.Count;
        var region = picture?.Region ?? default;
        var way = new Vector4(1, IsUpsideDown ? -1 : 1, 1, 1);
        foreach (var corner in polygon)
            vertices.Add(corner with { Position = corner.Position * way, Region = new(region.X, region.Y, region.Width, region.Height) });
        for (var i = 2u; i < polygon.Count; i++)
        {
            batch.Indices.Add(first);
            batch.Indices.Add(first + i - 1);
            batch.Indices.Add(first + i);
        }
    }

    /// <summary>Whether upright edges in its space run across the pixels of the screen.</summary>
    private static bool IsTurned(in Matrix4x4 m)
    {
        const float Even = 1e-5f, Straight = 1e-7f;
        return MathF.Abs(m.M12) > Even * MathF.Abs(m.M11) || MathF.Abs(m.M21) > Even * MathF.Abs(m.M22)
            || MathF.Abs(m.M14) + MathF.Abs(m.M24) > Straight * MathF.Abs(m.M44);
    }

    /// <summary>What the polygon covers of the screen, -1 to 1.</summary>
    private Rect Bounds()
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref readonly var corner in CollectionsMarshal.AsSpan(polygon))
        {
            if (corner.Position.W <= 0) return Everywhere;
            var seen = Seen(corner);
            (low, high) = (Vector2.Min(low, seen), Vector2.Max(high, seen));
        }
        return Rect.FromEdges(low.X, low.Y, high.X, high.Y);
    }

    private static Vector2 Seen(in GlVertex corner) => new Vector2(corner.Position.X, corner.Position.Y) / corner.Position.W;

    private unsafe void Flush()
    {
        if (batches.Count == 0) return;
        foreach (var batch in batches.All) indices.AddRange(batch.Indices);
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData<GlVertex>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(vertices), BufferUsageARB.StreamDraw);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, CollectionsMarshal.AsSpan(indices), BufferUsageARB.StreamDraw);
        var first = 0;
        foreach (var batch in batches.All)
        {
            materials.Use(batch.Look);
            gl.DrawElements(PrimitiveType.Triangles, (uint)batch.Indices.Count, DrawElementsType.UnsignedInt, (void*)(first * sizeof(uint)));
            first += batch.Indices.Count;
        }
        vertices.Clear();
        indices.Clear();
        batches.Clear();
    }

    private void DescribeVertices()
    {
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        Describe(0, 4, nameof(GlVertex.Position));
        Describe(1, 2, nameof(GlVertex.Uv));
        Describe(2, 2, nameof(GlVertex.Place));
        Describe(3, 4, nameof(GlVertex.Region));
        Describe(4, 4, nameof(GlVertex.Tint), VertexAttribPointerType.UnsignedByte);
    }

    private unsafe void Describe(uint place, int count, string field, VertexAttribPointerType type = VertexAttribPointerType.Float)
    {
        gl.EnableVertexAttribArray(place);
        var bytes = type == VertexAttribPointerType.UnsignedByte;
        gl.VertexAttribPointer(place, count, type, bytes, (uint)sizeof(GlVertex), (void*)Marshal.OffsetOf<GlVertex>(field));
    }
}
