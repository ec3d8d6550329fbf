/*
 * Picks the program for a draw state and builds it where needed. For prefers the material's
 * shader, and falls back to one of five fixed programs when there is no material, no such shader,
 * or its code fails to build. The fixed ones are linked on construction, so a GL context must be
 * current by then; painted ones are linked on first use and kept by shader name and keywords. A
 * failed build throws in Link: Painted catches that and rejects the shader, while for a fixed
 * program it ends the construction.
 */
using System.Text;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Builds the programs that shaders and materials ask for, each once.</summary>
internal sealed class GlPrograms(GL gl, ShaderLibrary shaders) : IDisposable
{
    // The tint comes first: behind the point of a texture, Mesa's fast way of drawing in software mixes the two up.
    private const string VertexCode = """
        layout(location = 0) in vec4 position;
        layout(location = 1) in vec2 uvIn;
        layout(location = 2) in vec2 placeIn;
        layout(location = 3) in vec4 regionIn;
        layout(location = 4) in vec4 tintIn;
        out vec4 tint;
        out vec2 point;
        out vec2 uv;
        out vec2 place;
        flat out vec4 region;
        void main() {
            gl_Position = position;
            point = regionIn.xy + uvIn * regionIn.zw;
            uv = uvIn;
            place = placeIn;
            region = regionIn;
            tint = vec4(tintIn.rgb * tintIn.a, tintIn.a);
        }
        """;

    private const string AreaCode = """
        in vec4 tint;
        out vec4 color;
        void main() { color = tint; }
        """;

    /// <summary>
    /// GL starts a sampler uniform at 0, so source reads unit 0, where GlMaterials.Use binds the
    /// picture.
    /// </summary>
    private const string PictureCode = """
        in vec2 point;
        out vec4 color;
        uniform sampler2D source;
        void main() { color = texture(source, point); }
        """;

    private const string TintedCode = """
        in vec4 tint;
        in vec2 point;
        out vec4 color;
        uniform sampler2D source;
        void main() { color = texture(source, point) * tint; }
        """;

    /// <summary>How much of a point lies inside the edges of the whole graphic.</summary>
    private const string EdgeCode = """
        float inside(vec2 place) {
            vec2 pixels = min(place, 1.0 - place) / max(fwidth(place), vec2(1e-6));
            return clamp(min(pixels.x, pixels.y), 0.0, 1.0);
        }

        """;

    /// <summary>
    /// Edges are smoothed by coverage: where place.x is 0.005 and changes by 0.01 per pixel, inside
    /// gives 0.5. It scales color and alpha alike, so the result stays multiplied by its alpha.
    /// </summary>
    private const string TurnedCode = EdgeCode + """
        in vec4 tint;
        in vec2 point;
        in vec2 place;
        out vec4 color;
        uniform sampler2D source;
        void main() { color = texture(source, point) * tint * inside(place); }
        """;

    private const string TurnedAreaCode = EdgeCode + """
        in vec4 tint;
        in vec2 place;
        out vec4 color;
        void main() { color = tint * inside(place); }
        """;

    /// <summary>
    /// Only the head of a program: Code adds the properties, the shader's own code and main. The
    /// clamp in picture keeps a shader from reading neighbors on an atlas page: with a region of x
    /// 0.25 and width 0.5, an at.x of 1.2 reads at 0.75.
    /// </summary>
    private const string PaintedCode = EdgeCode + """
        in vec2 uv;
        in vec2 place;
        flat in vec4 region;
        in vec4 tint;
        out vec4 color;
        uniform sampler2D source;
        uniform float time;
        uniform bool isTurned;
        vec4 picture(vec2 at) { return texture(source, region.xy + clamp(at, 0.0, 1.0) * region.zw); }

        """;

    private readonly Dictionary<(string Shader, string Keywords), GlProgram> painted = [];
    /// <summary>
    /// The null shader tells GlMaterials.Use that there are no values to set.
    /// </summary>
    private readonly GlProgram area = new(gl, Link(gl, AreaCode), null);
    private readonly GlProgram picture = new(gl, Link(gl, PictureCode), null);
    private readonly GlProgram tinted = new(gl, Link(gl, TintedCode), null);
    private readonly GlProgram turned = new(gl, Link(gl, TurnedCode), null);
    private readonly GlProgram turnedArea = new(gl, Link(gl, TurnedAreaCode), null);

    public GlProgram For(in GlDrawState look)
    {
        if (look.Material is { } material && shaders.Find(material.Shader) is { } shader && Painted(shader, material) is { } program) return program;
        // Tested before the plain turned program, because that one samples a texture and there is
        // none here.
        if (look.Texture == 0) return look.IsTurned ? turnedArea : area;
        if (look.IsTurned) return turned;
        return look.IsTinted ? tinted : picture;
    }

    public void Dispose()
    {
        foreach (var program in painted.Values.Concat([area, picture, tinted, turned, turnedArea])) gl.DeleteProgram(program.Id);
    }

    private GlProgram? Painted(Shader shader, Material material)
    {
        // Keywords are sorted, so that "B A" and "A B" find the same program.
        var key = (shader.Name, material.Keywords.Count == 0 ? "" : string.Join(' ', material.Keywords.Order(StringComparer.Ordinal)));
        if (painted.TryGetValue(key, out var known)) return known;
        try
        {
            // Link runs before the entry is stored, so a failed build leaves nothing behind in the
            // dictionary.
            return painted[key] = new(gl, Link(gl, PaintedCode + Code(shader, material)), shader);
        }
        catch (InvalidOperationException failure)
        {
            // Null sends For on to the fixed programs, so the thing is still drawn, only without
            // its shader.
            shaders.Reject(shader, failure.Message);
            return null;
        }
    }

    /// <summary>Declares what a shader's code calls its properties.</summary>
    internal static string Properties(Shader shader)
    {
        var code = new StringBuilder();
        foreach (var property in shader.Properties)
        {
            if (property.Kind == PropertyKind.Texture)
            {
                code.Append($"uniform sampler2D {property.Name}_texture;\nuniform vec4 {property.Name}_place;\n");
                // The property becomes a function of its name, which scales and shifts the point,
                // then flips it, since the first row uploaded lies at 0. With a scale of 2 and an
                // offset of 0.5, a y of 0.1 becomes 0.7 and reads at 0.3.
                code.Append(
                    $"vec4 {property.Name}(vec2 at) {{ vec2 p = at * {property.Name}_place.xy + {property.Name}_place.zw; return "
                    + $"texture({property.Name}_texture, vec2(p.x, 1.0 - p.y)); }}\n");
            }
            else code.Append($"uniform {(property.Kind == PropertyKind.Float ? "float" : "vec4")} {property.Name};\n");
        }
        return code.ToString();
    }

    /// <summary>
    /// The shader's code must define paint(uv, place, tint). Cut tests alpha after the edge is
    /// applied: 0.8 at a coverage of 0.5 is 0.4, and the point is dropped. Cut is a keyword, so it
    /// is part of the key in Painted as well.
    /// </summary>
    private static string Code(Shader shader, Material material) =>
        Properties(shader) + shader.Code(material.Keywords) + "\nvoid main() { color = paint(uv, place, tint) * (isTurned ? inside(place) : 1.0);" +
        (material.Keywords.Contains(Material.Cut) ? " if (color.a < 0.5) discard;" : "") + " }\n";

    private static uint Link(GL gl, string fragmentCode) => Link(gl, VertexCode, fragmentCode);

    internal static uint Link(GL gl, string vertexCode, string fragmentCode)
    {
        var program = gl.CreateProgram();
        var parts = new[] { Compile(gl, ShaderType.VertexShader, vertexCode), Compile(gl, ShaderType.FragmentShader, fragmentCode) };
        foreach (var part in parts) gl.AttachShader(program, part);
        gl.LinkProgram(program);
        // GL only marks attached shaders here and frees them together with the program.
        foreach (var part in parts) gl.DeleteShader(part);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0) throw new InvalidOperationException(gl.GetProgramInfoLog(program));
        return program;
    }

    private static uint Compile(GL gl, ShaderType type, string code)
    {
        var part = gl.CreateShader(type);
        // GLSL wants the version before any other code, so the code passed in must not bring its
        // own.
        gl.ShaderSource(part, "#version 330 core\n" + code);
        gl.CompileShader(part);
        return gl.GetShader(part, ShaderParameterName.CompileStatus) != 0 ? part : throw new InvalidOperationException(gl.GetShaderInfoLog(part));
    }
}
