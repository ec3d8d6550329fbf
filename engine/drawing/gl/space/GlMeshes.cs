/*
 * Keeps one GPU copy for each mesh id and the one buffer that holds the instances of the current
 * list. Find makes or refreshes a copy and marks it as used; Draw takes that copy and a stretch of
 * the instances that Upload brought over last. NextFrame counts the frames by which unused copies
 * are found and freed.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Corvane3.Engine.Meshes;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Uploads meshes to the GPU at first use and after a change, and frees those that are no longer shown.</summary>
internal sealed class GlMeshes(GL gl) : IDisposable
{
    /// <summary>
    /// Serves as both the interval of the check and the age allowed, so a mesh goes 301 to 600
    /// frames after its last use. Last used in frame 299, it goes at 600; last used in 300, it
    /// stays until 900.
    /// </summary>
    private const int KeptFrames = 300;
    private readonly Dictionary<int, GlMesh> known = [];
    private readonly uint things = gl.GenBuffer();
    private int frame;

    public int Count => known.Count;

    public void NextFrame()
    {
        if (++frame % KeptFrames != 0) return;
        foreach (var (id, mesh) in known.Where(pair => pair.Value.LastFrame < frame - KeptFrames).ToList())
        {
            Delete(mesh);
            known.Remove(id);
        }
    }

    public GlMesh Find(Mesh mesh)
    {
        if (!known.TryGetValue(mesh.Id, out var found)) known[mesh.Id] = found = Make();
        // A new entry has version -1, so a mesh whose version is 0 or more is uploaded at its
        // first use.
        if (found.Version != mesh.Version) Upload(found, mesh);
        found.LastFrame = frame;
        return found;
    }

    /// <summary>Brings all things of a list over, to be drawn in any order.</summary>
    public void Upload(ReadOnlySpan<GlInstance> all)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, things);
        // Replaces the whole content, so the groups of one list have to be drawn before the next
        // list is uploaded.
        gl.BufferData(BufferTargetARB.ArrayBuffer, all, BufferUsageARB.StreamDraw);
    }

    public unsafe void Draw(GlMesh mesh, int part, int firstThing, int count)
    {
        gl.BindVertexArray(mesh.Array);
        // Find may have left the corners of a mesh bound here, and the pointers below take
        // whichever buffer is bound.
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, things);
        // The start of the group goes into the pointers. An instance is six vectors or 96 bytes,
        // so for a first thing of 10, attribute 6 starts at byte 960 and attribute 7 at 976.
        for (var i = 0u; i < 6; i++)
            gl.VertexAttribPointer(6 + i, 4, VertexAttribPointerType.Float, false, (uint)sizeof(GlInstance),
                (void*)(firstThing * sizeof(GlInstance) + i * sizeof(Vector4)));
        var (first, indices) = mesh.Parts[part];
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)indices, DrawElementsType.UnsignedInt, (void*)(first * sizeof(uint)), (uint)count);
    }

    public void Dispose()
    {
        foreach (var mesh in known.Values) Delete(mesh);
        gl.DeleteBuffer(things);
    }

    private GlMesh Make()
    {
        var mesh = new GlMesh(gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer());
        gl.BindVertexArray(mesh.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, mesh.Vertices);
        // The vertex array remembers this binding, so it has to be bound before.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, mesh.Indices);
        Describe(0, 3, nameof(GlMeshVertex.Position));
        Describe(1, 3, nameof(GlMeshVertex.Normal));
        Describe(2, 4, nameof(GlMeshVertex.Tangent));
        Describe(3, 2, nameof(GlMeshVertex.Uv));
        Describe(4, 2, nameof(GlMeshVertex.Place));
        Describe(5, 4, nameof(GlMeshVertex.Color), VertexAttribPointerType.UnsignedByte);
        // The six vectors of an instance advance once per thing, not per corner. Their pointers
        // are set in Draw, since they differ from group to group.
        for (var i = 6u; i < 12; i++)
        {
            gl.EnableVertexAttribArray(i);
            gl.VertexAttribDivisor(i, 1);
        }
        return mesh;
    }

    private unsafe void Describe(uint place, int count, string field, VertexAttribPointerType type = VertexAttribPointerType.Float)
    {
        gl.EnableVertexAttribArray(place);
        // Bytes are scaled to the range 0 to 1, so a color channel of 255 reads as 1; floats pass
        // unchanged.
        gl.VertexAttribPointer(place, count, type, type == VertexAttribPointerType.UnsignedByte, (uint)sizeof(GlMeshVertex),
            (void*)Marshal.OffsetOf<GlMeshVertex>(field));
    }

    private void Upload(GlMesh target, Mesh mesh)
    {
        target.Version = mesh.Version;
        var corners = new GlMeshVertex[mesh.Positions.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            var uv = mesh.Uvs.Length > 0 ? mesh.Uvs[0][i] : default;
            // An empty array gets a default for each corner, and Place falls back to the first uv.
            // An array that is filled needs an entry for each position, or the index runs out of
            // range.
            corners[i] = new()
            {
                Position = mesh.Positions[i],
                Normal = mesh.Normals.Length > 0 ? mesh.Normals[i] : -Vector3.UnitZ,
                Tangent = mesh.Tangents.Length > 0 ? mesh.Tangents[i] : new(1, 0, 0, 1),
                Uv = uv,
                Place = mesh.Uvs.Length > 1 ? mesh.Uvs[1][i] : uv,
                Color = mesh.Colors.Length > 0 ? mesh.Colors[i] : uint.MaxValue,
            };
        }
        var indices = new List<uint>();
        target.Parts = new (int, int)[mesh.Parts.Length];
        for (var i = 0; i < mesh.Parts.Length; i++)
        {
            // Parts of 36 and 12 indices become (0, 36) and (36, 12).
            target.Parts[i] = (indices.Count, mesh.Parts[i].Length);
            indices.AddRange(mesh.Parts[i]);
        }
        // Comes first because binding the index buffer changes whichever vertex array is bound,
        // which could be that of another mesh.
        gl.BindVertexArray(target.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, target.Vertices);
        gl.BufferData<GlMeshVertex>(BufferTargetARB.ArrayBuffer, corners, BufferUsageARB.DynamicDraw);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, target.Indices);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, CollectionsMarshal.AsSpan(indices), BufferUsageARB.DynamicDraw);
    }

    private void Delete(GlMesh mesh)
    {
        gl.DeleteVertexArray(mesh.Array);
        gl.DeleteBuffer(mesh.Vertices);
        gl.DeleteBuffer(mesh.Indices);
    }
}
