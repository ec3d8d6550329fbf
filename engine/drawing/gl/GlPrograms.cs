using System.Text;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Builds the programs that shaders and materials ask for, each once.</summary>
internal sealed class GlPrograms(GL gl, ShaderLibrary shaders) : IDisposable
{
    private const string Version = "#version 330 core\n";

    private const string VertexCode = """
        #version 330 core
        layout(location = 0) in vec4 position;
        layout(location = 1) in vec2 uvIn;
        layout(location = 2) in vec2 placeIn;
        layout(location = 3) in vec4 regionIn;
        layout(location = 4) in float pageIn;
        layout(location = 5) in vec4 tintIn;
        #ifdef PLAIN
        out vec2 point;
        #else
        out vec2 uv;
        out vec2 place;
        flat out vec4 region;
        #endif
        flat out float page;
        out vec4 tint;
        void main() {
            gl_Position = position;
            page = pageIn;
            tint = vec4(tintIn.rgb * tintIn.a, tintIn.a);
        #ifdef PLAIN
            point = regionIn.xy + uvIn * regionIn.zw;
        #else
            uv = uvIn;
            place = placeIn;
            region = regionIn;
        #endif
        }
        """;

    private const string PlainCode = """
        in vec2 point;
        in vec4 tint;
        out vec4 colour;
        void main() { colour = readPicture(point) * tint; }
        """;

    private const string PaintedCode = """
        in vec2 uv;
        in vec2 place;
        flat in vec4 region;
        in vec4 tint;
        out vec4 colour;
        uniform float time;
        """;

    private readonly Dictionary<(string Shader, string Keywords, bool OwnTexture), GlProgram> programs = [];

    /// <summary>The program for a material (none: plain) whose picture lies on an atlas page or in a texture of its own.</summary>
    public GlProgram For(Material? material, bool ownTexture)
    {
        var shader = material == null ? null : shaders.Find(material.Shader);
        var keywords = shader == null || material!.Keywords.Count == 0 ? "" : string.Join(' ', material.Keywords.Order(StringComparer.Ordinal));
        var key = (shader?.Name ?? "", keywords, ownTexture);
        if (!programs.TryGetValue(key, out var program)) programs[key] = program = Build(shader, material, ownTexture);
        return program;
    }

    public void Dispose()
    {
        foreach (var id in programs.Values.Select(program => program.Id).Distinct()) gl.DeleteProgram(id);
    }

    private GlProgram Build(Shader? shader, Material? material, bool ownTexture)
    {
        var readPicture = ownTexture
            ? "uniform sampler2D source;\nvec4 readPicture(vec2 at) { return texture(source, at); }\n"
            : "uniform sampler2DArray source;\nflat in float page;\nvec4 readPicture(vec2 at) { return texture(source, vec3(at, page)); }\n";
        if (shader == null)
        {
            return new(gl, Link(VertexCode.Replace(Version, Version + "#define PLAIN\n"), Version + readPicture + PlainCode), null);
        }
        try
        {
            return new(gl, Link(VertexCode, Version + readPicture + PaintedCode + Painted(shader, material!)), shader);
        }
        catch (InvalidOperationException failure)
        {
            shaders.Reject(shader, failure.Message);
            return For(null, ownTexture);
        }
    }

    private static string Painted(Shader shader, Material material)
    {
        var code = new StringBuilder("\nvec4 picture(vec2 at) { return readPicture(region.xy + clamp(at, 0.0, 1.0) * region.zw); }\n");
        foreach (var property in shader.Properties)
        {
            if (property.Kind == PropertyKind.Texture)
            {
                code.Append($"uniform sampler2D {property.Name}_texture;\nuniform vec4 {property.Name}_place;\n");
                code.Append($"vec4 {property.Name}(vec2 at) {{ vec2 p = at * {property.Name}_place.xy + {property.Name}_place.zw; return texture({property.Name}_texture, vec2(p.x, 1.0 - p.y)); }}\n");
            }
            else code.Append($"uniform {(property.Kind == PropertyKind.Float ? "float" : "vec4")} {property.Name};\n");
        }
        return code.Append(shader.Code(material.Keywords)).Append("\nvoid main() { colour = paint(uv, place, tint); }\n").ToString();
    }

    private uint Link(string vertex, string fragment)
    {
        var program = gl.CreateProgram();
        var parts = new[] { Compile(ShaderType.VertexShader, vertex), Compile(ShaderType.FragmentShader, fragment) };
        foreach (var part in parts) gl.AttachShader(program, part);
        gl.LinkProgram(program);
        foreach (var part in parts) gl.DeleteShader(part);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0) throw new InvalidOperationException(gl.GetProgramInfoLog(program));
        return program;
    }

    private uint Compile(ShaderType type, string code)
    {
        var part = gl.CreateShader(type);
        gl.ShaderSource(part, code);
        gl.CompileShader(part);
        return gl.GetShader(part, ShaderParameterName.CompileStatus) != 0 ? part : throw new InvalidOperationException(gl.GetShaderInfoLog(part));
    }
}
