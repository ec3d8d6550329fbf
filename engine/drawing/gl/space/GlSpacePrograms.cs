/*
 * Chooses, builds and keeps the GPU programs for materials. For turns the shader, its keywords and
 * the quality into a key and a set of defines; Make puts the fragment stage together with Painted,
 * and Find links it with the common vertex stage. A shader that cannot be built is rejected once,
 * and its materials are drawn with the plain program from then on.
 */
using System.Text;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Builds the programs for things in space, each once: a shader's own function between a vertex stage and the light.</summary>
internal sealed class GlSpacePrograms(GL gl, ShaderLibrary shaders) : IDisposable
{
    /// <summary>
    /// A null value marks a build that failed: the key is found, so it is not tried again in every
    /// frame.
    /// </summary>
    private readonly Dictionary<string, GlProgram?> known = new(StringComparer.Ordinal);

    /// <summary>Draws depth only.</summary>
    public GlProgram Depth => Find("depth", null, "", "void main() { }")!;

    public GlProgram For(Material material, DrawingQuality quality, bool hasShadows)
    {
        var shader = shaders.Find(material.Shader);
        var lit = shader is { IsLit: true };
        // A lit shader with point lights and hard shadows gets POINTS and SHADOWS; an unlit one
        // gets no define, whatever the quality.
        var light = !lit ? "" : !quality.LightsPoints ? "#define CORNERS\n"
            : "#define POINTS\n" + (hasShadows ? "#define SHADOWS\n" : "") + (hasShadows && quality.HasSoftShadows ? "#define SOFT\n" : "");
        if (shader != null && !(shader.IsPlain && !quality.LightsPoints))
        {
            // Sorted, so that the same keywords in another order share one program.
            var words = material.Keywords.Count == 0 ? "" : string.Join(' ', material.Keywords.Order(StringComparer.Ordinal));
            var key = $"{shader.Name} {words}\n{light}";
            if (!known.TryGetValue(key, out var program)) program = Make(key, shader, light, material);
            if (program is not null) return program;
        }
        return Find(light + "plain", null, light + "#define SIMPLE\n", SpaceShaderSource.SimpleFragment)!;
    }

    public void Dispose()
    {
        foreach (var program in known.Values) if (program is not null) gl.DeleteProgram(program.Id);
    }

    private GlProgram? Make(string key, Shader shader, string light, Material material)
    {
        try
        {
            return Find(key, shader, light, Painted(shader, material, light.Contains("POINTS", StringComparison.Ordinal)));
        }
        catch (InvalidOperationException failure)
        {
            shaders.Reject(shader, failure.Message);
            return known[key] = null;
        }
    }

    private GlProgram? Find(string key, Shader? shader, string defines, string fragment)
    {
        if (known.TryGetValue(key, out var program)) return program;
        // The order matters: the defines steer every #ifdef below them, and GLSL wants wayTo and
        // left declared before shine, and shine before main. Both stages get the same defines, so
        // their outputs and inputs match.
        var vertex = defines + SpaceShaderSource.Vertex + SpaceShaderSource.Light + SpaceShaderSource.CornerLight + SpaceShaderSource.VertexMain;
        return known[key] = new(gl, GlPrograms.Link(gl, vertex, defines + fragment), shader);
    }

    /// <summary>
    /// The shader's code has to define paint, and finish too if it is lit at every point. It stands
    /// after the head, whose inputs and picture function it may use, and before the main function
    /// that calls it.
    /// </summary>
    private static string Painted(Shader shader, Material material, bool lightsPoints)
    {
        var code = new StringBuilder(SpaceShaderSource.FragmentHead);
        if (lightsPoints) code.Append(SpaceShaderSource.Light).Append(SpaceShaderSource.PointLight);
        code.Append(GlPrograms.Properties(shader)).Append(shader.Code(material.Keywords));
        code.Append("\nvoid main() {\n    color = paint(uv, place, tint);\n");
        if (material.Keywords.Contains(Material.Cut)) code.Append("    if (color.a < 0.5) discard;\n");
        // In finish, x and y tilt the normal, z is metal and w is smoothness. Only rgb is
        // replaced, so alpha stays as painted.
        if (lightsPoints) code.Append("    color.rgb = light(color.rgb, finish(uv));\n");
        return code.Append("}\n").ToString();
    }
}
