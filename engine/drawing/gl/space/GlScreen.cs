/*
 * Draws a picture with a single triangle that covers the viewport, its corners computed from the
 * vertex number without any vertex buffer. Show picks the program that copies or the one that
 * smooths edges, and binds the picture to unit 0. It sets no target, viewport, blending or depth
 * state, so those in force apply.
 */
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>Lays a finished picture over the whole screen.</summary>
internal sealed class GlScreen(GL gl) : IDisposable
{
    /// <summary>
    /// Vertices 0, 1 and 2 land at (-1, -1), (3, -1) and (-1, 3). The visible square lies inside
    /// that triangle, and the rest is clipped.
    /// </summary>
    private const string Vertex = """
        out vec2 uv;
        void main() {
            uv = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;
            gl_Position = vec4(uv * 2.0 - 1.0, 0.0, 1.0);
            uv.y = 1.0 - uv.y; // the first row is on top
        }
        """;

    private const string Plain = """
        in vec2 uv;
        out vec4 color;
        uniform sampler2D source;
        void main() { color = texture(source, uv); }
        """;

    /// <summary>Finds edges by their contrast and mixes along them.</summary>
    private const string Smoothed = """
        in vec2 uv;
        out vec4 color;
        uniform sampler2D source;
        uniform vec2 pixel;
        float bright(vec2 at) { return dot(texture(source, uv + at * pixel).rgb, vec3(0.3, 0.59, 0.11)); }
        void main() {
            float nw = bright(vec2(-1, -1)), ne = bright(vec2(1, -1)), sw = bright(vec2(-1, 1)), se = bright(vec2(1, 1));
            vec4 middle = texture(source, uv);
            float m = dot(middle.rgb, vec3(0.3, 0.59, 0.11));
            float low = min(m, min(min(nw, ne), min(sw, se))), high = max(m, max(max(nw, ne), max(sw, se)));
            if (high - low < max(0.04, high * 0.12)) { color = middle; return; }
            vec2 way = vec2((sw + se) - (nw + ne), (nw + sw) - (ne + se));
            float soft = max((nw + ne + sw + se) * 0.03, 0.008);
            way = clamp(way / (min(abs(way.x), abs(way.y)) + soft), -8.0, 8.0) * pixel;
            vec4 near = 0.5 * (texture(source, uv + way * (1.0 / 3.0 - 0.5)) + texture(source, uv + way * (2.0 / 3.0 - 0.5)));
            vec4 far = near * 0.5 + 0.25 * (texture(source, uv - way * 0.5) + texture(source, uv + way * 0.5));
            float b = dot(far.rgb, vec3(0.3, 0.59, 0.11));
            color = b < low || b > high ? near : far;
        }
        """;

    private readonly GlProgram plain = new(gl, GlPrograms.Link(gl, Vertex, Plain), null);
    /// <summary>
    /// Where the contrast is below 0.04 or 12 percent of the brightest sample, the pixel stays as
    /// it is. Elsewhere four samples along the edge are mixed; if the result is darker or brighter
    /// than the surroundings, the inner two are used alone.
    /// </summary>
    private readonly GlProgram smoothed = new(gl, GlPrograms.Link(gl, Vertex, Smoothed), null);
    /// <summary>
    /// Holds no attributes, but a core profile draws only with a vertex array bound.
    /// </summary>
    private readonly uint array = gl.GenVertexArray();

    public void Show(GlTarget target, bool smooths)
    {
        var program = smooths ? smoothed : plain;
        gl.UseProgram(program.Id);
        // The size of one pixel in uv units, by which the shader steps to its neighbours.
        if (smooths) gl.Uniform2(program.LocationOf("pixel"), 1f / target.Width, 1f / target.Height);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindSampler(0, 0);
        gl.BindTexture(TextureTarget.Texture2D, target.Picture);
        gl.BindVertexArray(array);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    public void Dispose()
    {
        gl.DeleteProgram(plain.Id);
        gl.DeleteProgram(smoothed.Id);
        gl.DeleteVertexArray(array);
    }
}
