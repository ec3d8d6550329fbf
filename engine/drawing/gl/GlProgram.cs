using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>A linked program and where its values go.</summary>
internal sealed class GlProgram(GL gl, uint id, Shader? shader)
{
    private readonly Dictionary<string, int> places = new(StringComparer.Ordinal);

    public uint Id { get; } = id;

    /// <summary>The shader; null for the program that draws pictures as they are.</summary>
    public Shader? Shader { get; } = shader;

    public int LocationOf(string uniform)
    {
        if (!places.TryGetValue(uniform, out var place)) places[uniform] = place = gl.GetUniformLocation(Id, uniform);
        return place;
    }
}
