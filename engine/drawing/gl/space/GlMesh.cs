namespace Corvane3.Engine.Drawing;

/// <summary>A mesh on the GPU: its corners, and the indices of all parts one after another.</summary>
internal sealed class GlMesh(uint array, uint vertices, uint indices)
{
    public uint Array { get; } = array;
    public uint Vertices { get; } = vertices;
    public uint Indices { get; } = indices;

    /// <summary>Where each part begins among the indices, and how many it has.</summary>
    public (int First, int Count)[] Parts { get; set; } = [];

    public int Version { get; set; } = -1;
    public int LastFrame { get; set; }
}
