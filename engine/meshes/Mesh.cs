using System.Numerics;

namespace Corvane3.Engine.Meshes;

/// <summary>
/// A body made of triangles. Each part takes a material of its own. A triangle is seen from the side on which its corners
/// run clockwise. All lists but the positions may be empty; those that are not are as long as the positions.
/// </summary>
public sealed class Mesh
{
    private static int lastId;
    private Bounds? bounds;

    public int Id { get; } = Interlocked.Increment(ref lastId);

    public string Name { get; init; } = "";

    public Vector3[] Positions { get; set; } = [];

    public Vector3[] Normals { get; set; } = [];

    /// <summary>Where the picture's x axis runs; W is -1 where the picture is mirrored.</summary>
    public Vector4[] Tangents { get; set; } = [];

    /// <summary>Bytes R, G, B, A from the lowest on.</summary>
    public uint[] Colors { get; set; } = [];

    /// <summary>Points of pictures in fractions from the lower left corner. Shaders know the first set as "uv", the second as "place".</summary>
    public Vector2[][] Uvs { get; set; } = [];

    /// <summary>The triangles of each part, as three indices of corners each.</summary>
    public uint[][] Parts { get; set; } = [];

    /// <summary>Which bones hold each corner.</summary>
    public BoneWeights[] Bones { get; set; } = [];

    /// <summary>For each bone, the transform from the mesh's space to the bone's when the mesh was made.</summary>
    public Matrix4x4[] BindPoses { get; set; } = [];

    public IReadOnlyList<BlendShape> Shapes { get; set; } = [];

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    public Bounds Bounds => bounds ??= Bounds.Around(Positions);

    /// <summary>Says that the lists were changed.</summary>
    public void Touch()
    {
        Version++;
        bounds = null;
    }
}
