using System.Numerics;

namespace Corvane3.Engine.Meshes;

/// <summary>Puts a mesh together corner by corner.</summary>
public sealed class MeshBuilder(int parts = 1)
{
    private readonly List<Vector3> positions = [], normals = [];
    private readonly List<Vector4> tangents = [];
    private readonly List<Vector2> uvs = [];
    private readonly List<uint>[] indices = [.. Enumerable.Range(0, parts).Select(_ => new List<uint>())];

    public uint Corner(Vector3 position, Vector3 normal, Vector2 uv, Vector3 tangent = default)
    {
        positions.Add(position);
        normals.Add(Vector3.Normalize(normal));
        tangents.Add(new Vector4(tangent == default ? Vector3.UnitX : Vector3.Normalize(tangent), 1));
        uvs.Add(uv);
        return (uint)positions.Count - 1;
    }

    /// <summary>Adds a triangle. It is visible from the side on which its corners run clockwise.</summary>
    public void Triangle(int part, uint a, uint b, uint c) => indices[part].AddRange([a, b, c]);

    public void Quad(int part, uint a, uint b, uint c, uint d)
    {
        Triangle(part, a, b, c);
        Triangle(part, a, c, d);
    }

    public Mesh Build(string name) => new()
    {
        Name = name,
        Positions = [.. positions],
        Normals = [.. normals],
        Tangents = [.. tangents],
        Uvs = [[.. uvs]],
        Parts = [.. indices.Select(part => part.ToArray())],
    };
}
