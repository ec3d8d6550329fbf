using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Draws flat things: their corners are placed and clipped here, so that what looks alike goes out in one call.</summary>
internal sealed class GlFlat : IDisposable
{
    private readonly GL gl;
    private readonly GlPictures pictures;
    private readonly GlMaterials materials;
    private readonly uint array, vertexBuffer, indexBuffer;
    private readonly List<GlVertex> vertices = [];
    private readonly List<uint> indices = [];
    private readonly List<GlBatch> batches = [];
    private readonly List<GlVertex> polygon = [], spare = [];
    private readonly Dictionary<int, ClipPlanes> clips = [];

    public GlFlat(GL gl, GlPictures pictures, GlPrograms programs)
    {
        this.gl = gl;
        this.pictures = pictures;
        materials = new GlMaterials(gl, pictures, programs);
        array = gl.GenVertexArray();
        vertexBuffer = gl.GenBuffer();
        indexBuffer = gl.GenBuffer();
        DescribeVertices();
    }

    public int DrawCalls { get; private set; }

    /// <summary>Whether something was drawn that looks different in the next frame.</summary>
    public bool IsAnimated => materials.IsAnimated;

    public void Begin(float time)
    {
        DrawCalls = 0;
        materials.Begin(time);
    }

    public void Draw(DrawList list, in Matrix4x4 view, int width, int height)
    {
        clips.Clear();
        var placement = new Placement(view, width, height);
        foreach (ref readonly var item in list.Items)
        {
            Place(list, item, placement.For(list, item));
            if (IsOutside()) continue;
            var shrink = Shrink(item.Texture, width, height);
            if (item.Clip >= 0 && !ClipFor(list, item.Clip, view).Cut(polygon, spare)) continue;
            Add(item.Material, Find(item.Texture, shrink));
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
            polygon.Add(new() { Position = Vector4.Transform(corner.Position, matrix), Uv = corner.Uv, Place = corner.Place, Tint = corner.Colour });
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
        var seen = new Vector2(b.Position.X / b.Position.W - a.Position.X / a.Position.W, b.Position.Y / b.Position.W - a.Position.Y / a.Position.W)
            * new Vector2(width, height) / 2;
        return seen == default ? 1 : pixels.Length() / seen.Length();
    }

    private ClipPlanes ClipFor(DrawList list, int clip, in Matrix4x4 view)
    {
        if (!clips.TryGetValue(clip, out var planes)) clips[clip] = planes = new ClipPlanes(list, clip, view);
        return planes;
    }

    private GlPicture Find(Texture texture, float shrink)
    {
        if (pictures.Find(texture, shrink) is { } picture) return picture;
        Flush();
        pictures.MakeRoom();
        return pictures.Find(texture, shrink)!;
    }

    private void Add(Material? material, GlPicture picture)
    {
        var first = (uint)vertices.Count;
        foreach (var corner in polygon)
            vertices.Add(corner with { Region = new(picture.Region.X, picture.Region.Y, picture.Region.Width, picture.Region.Height), Page = picture.Page });
        for (var i = 2u; i < polygon.Count; i++)
        {
            indices.Add(first);
            indices.Add(first + i - 1);
            indices.Add(first + i);
        }
        var count = (polygon.Count - 2) * 3;
        if (batches.Count > 0 && batches[^1] is var last && last.Material == material && last.OwnTexture == picture.Own)
            batches[^1] = last with { Count = last.Count + count };
        else
            batches.Add(new(material, picture.Own, indices.Count - count, count));
    }

    private unsafe void Flush()
    {
        if (batches.Count == 0) return;
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData<GlVertex>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(vertices), BufferUsageARB.StreamDraw);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, CollectionsMarshal.AsSpan(indices), BufferUsageARB.StreamDraw);
        foreach (var batch in batches)
        {
            materials.Use(batch.Material, batch.OwnTexture);
            gl.DrawElements(PrimitiveType.Triangles, (uint)batch.Count, DrawElementsType.UnsignedInt, (void*)(batch.FirstIndex * sizeof(uint)));
        }
        DrawCalls += batches.Count;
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
        Describe(4, 1, nameof(GlVertex.Page));
        Describe(5, 4, nameof(GlVertex.Tint), VertexAttribPointerType.UnsignedByte);
    }

    private unsafe void Describe(uint place, int count, string field, VertexAttribPointerType type = VertexAttribPointerType.Float)
    {
        gl.EnableVertexAttribArray(place);
        var bytes = type == VertexAttribPointerType.UnsignedByte;
        gl.VertexAttribPointer(place, count, type, bytes, (uint)sizeof(GlVertex), (void*)Marshal.OffsetOf<GlVertex>(field));
    }
}
