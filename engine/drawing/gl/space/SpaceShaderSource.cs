/*
 * Holds GLSL pieces that GlSpacePrograms joins into a vertex and a fragment stage, with defines in
 * front that switch parts on. With CORNERS, shine lights each corner and the result travels in
 * tint; with POINTS, the vertex stage hands on position, normal and tangent, and light works at
 * every pixel. SIMPLE replaces the painted fragment by one texture read. In PointLight, the shadow
 * map dims light 0 alone, and sums above 0.8 are pressed together so that they stay below 1: 1.0
 * becomes 0.9. Names and types passed between the stages must agree in both.
 */
namespace Corvane3.Engine.Drawing;

/// <summary>The parts from which programs for things in space are put together.</summary>
internal static class SpaceShaderSource
{
    /// <summary>
    /// The arrays lightPlaces and lightColors in Light spell out the same 6, so the numbers have to
    /// change together. The loops run up to the uniform lights without a check of their own, so the
    /// count that is set must not exceed it.
    /// </summary>
    public const int MaxLights = 6;

    /// <summary>
    /// The world matrix comes as three rows, and inWorld takes one dot product with each. The w of
    /// the vector decides whether the shift in the rows' last column counts: 1 for points, 0 for
    /// directions. With worldX = (1, 0, 0, 5), a point at x = 2 goes to 7, while a direction with x
    /// = 2 stays 2. The locations are fixed here, so the vertex arrays have to be set up with the
    /// same numbers.
    /// </summary>
    public const string Vertex = """
        layout(location = 0) in vec3 positionIn;
        layout(location = 1) in vec3 normalIn;
        layout(location = 2) in vec4 tangentIn;
        layout(location = 3) in vec2 uvIn;
        layout(location = 4) in vec2 placeIn;
        layout(location = 5) in vec4 colorIn;
        layout(location = 6) in vec4 worldX;
        layout(location = 7) in vec4 worldY;
        layout(location = 8) in vec4 worldZ;
        layout(location = 9) in vec4 tintIn;
        layout(location = 10) in vec4 regionIn;
        layout(location = 11) in vec4 pictureIn;
        uniform mat4 view;
        vec3 inWorld(vec4 v) { return vec3(dot(worldX, v), dot(worldY, v), dot(worldZ, v)); }

        """;

    /// <summary>How much light falls on a point; the sky is a little darker from below.</summary>
    public const string Light = """
        uniform int lights;
        uniform vec4 lightPlaces[6];  // w: 1 for a lamp, 0 for a sun
        uniform vec4 lightColors[6]; // w: 1 / range
        uniform vec3 sky;
        vec3 wayTo(int light, vec3 position) { return lightPlaces[light].xyz - position * lightPlaces[light].w; }
        float left(int light, vec3 way) { float far = length(way) * lightColors[light].w; return 1.0 / (1.0 + far * far * far); }

        """;

    /// <summary>
    /// Needs wayTo and left from Light before it. The sky gives its full color to a normal that
    /// points up and 0.6 of it to one that points down. A lamp fades by 1 / (1 + far³), where far
    /// is the distance divided by the range: with range 10, about 0.89 is left at distance 5 and
    /// half at distance 10. Corners that face away from a light get nothing from it, and the sum is
    /// not limited here.
    /// </summary>
    public const string CornerLight = """
        vec3 shine(vec3 position, vec3 normal) {
            vec3 sum = sky * (0.8 + 0.2 * normal.y);
            for (int i = 0; i < lights; i++) {
                vec3 way = wayTo(i, position);
                sum += lightColors[i].rgb * (left(i, way) * max(0.0, dot(normal, normalize(way))));
            }
            return sum;
        }

        """;

    /// <summary>The main function of the vertex stage; LIGHT and POINTS are decided before.</summary>
    public const string VertexMain = """
        out vec4 tint;
        out vec2 uv;
        #ifdef SIMPLE
        out vec2 point;
        #else
        out vec2 place;
        flat out vec4 region;
        #endif
        #ifdef POINTS
        out vec3 position;
        out vec3 normal;
        out vec4 tangent;
        #endif
        void main() {
            vec3 at = inWorld(vec4(positionIn, 1.0));
            gl_Position = view * vec4(at, 1.0);
            uv = uvIn * pictureIn.xy + pictureIn.zw;
            vec4 shade = tintIn * colorIn;
            tint = vec4(shade.rgb * shade.a, shade.a);
        #ifdef SIMPLE
            point = regionIn.xy + uv * regionIn.zw;
        #else
            place = placeIn;
            region = regionIn;
        #endif
        #ifdef CORNERS
            tint.rgb *= shine(at, normalize(inWorld(vec4(normalIn, 0.0))));
        #endif
        #ifdef POINTS
            position = at;
            normal = inWorld(vec4(normalIn, 0.0));
            tangent = vec4(inWorld(vec4(tangentIn.xyz, 0.0)), tangentIn.w);
        #endif
        }
        """;

    /// <summary>
    /// Goes with SIMPLE in the vertex stage, where point is already worked out at the corners from
    /// uv and region. So nothing is clamped per pixel, and uv outside 0 to 1 reads beyond the
    /// region. Any light has to be in tint by now, since none is added here.
    /// </summary>
    public const string SimpleFragment = """
        in vec4 tint;
        in vec2 point;
        out vec4 color;
        uniform sampler2D source;
        void main() { color = texture(source, point) * tint; }
        """;

    /// <summary>
    /// Declares what a shader's own code can use, above all picture, which reads the texture by
    /// coordinates within the region: xy is its corner, zw its size. If the region is narrower than
    /// the texture, coordinates are clamped so that they do not run into what lies beside it;
    /// otherwise they may pass 1 and follow the texture's own wrapping. With region (0.5, 0, 0.25,
    /// 0.25), the place (2, 0.5) is clamped to (1, 0.5) and read at (0.75, 0.125).
    /// </summary>
    public const string FragmentHead = """
        in vec4 tint;
        in vec2 uv;
        in vec2 place;
        flat in vec4 region;
        out vec4 color;
        uniform sampler2D source;
        uniform float time;
        vec4 picture(vec2 at) { return texture(source, region.xy + (region.z < 1.0 ? clamp(at, 0.0, 1.0) : at) * region.zw); }

        """;

    /// <summary>
    /// Light at every point. Metal mirrors a dark room with warm lamps above; edges that are seen from the side mirror more.
    /// </summary>
    public const string PointLight = """
        in vec3 position;
        in vec3 normal;
        in vec4 tangent;
        uniform vec3 eye;
        #ifdef SHADOWS
        uniform sampler2DShadow shadowMap;
        uniform mat4 shadowView;
        uniform float shadowPixel;
        float lightAt(vec3 at, vec3 up) {
            vec4 seen = shadowView * vec4(at + up * 0.06, 1.0);
            vec3 p = seen.xyz / seen.w * 0.5 + 0.5;
            // How depth changes over the map along this very surface, so that it does not shade itself beside the point.
            vec3 x = dFdx(p), y = dFdy(p);
            vec2 slope = vec2(y.y * x.z - x.y * y.z, x.x * y.z - y.x * x.z) / (x.x * y.y - x.y * y.x);
            slope = clamp(slope, -1.0, 1.0);
            if (seen.w <= 0.0 || p.z > 1.0) return 1.0;
            p.z -= 0.00005;
        #ifdef SOFT
            float turn = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) * 6.2831853;
            float sum = 0.0;
            for (int i = 0; i < 12; i++) {
                float angle = turn + float(i) * 2.3999632;
                float far = sqrt((float(i) + 0.5) / 12.0) * 0.0035;
                vec2 aside = vec2(cos(angle), sin(angle)) * far;
                sum += texture(shadowMap, vec3(p.xy + aside, p.z + dot(slope, aside)));
            }
            return sum / 12.0;
        #else
            float sum = 0.0;
            for (int x = 0; x < 2; x++) for (int y = 0; y < 2; y++)
                sum += texture(shadowMap, vec3(p.xy + (vec2(x, y) - 0.5) * shadowPixel, p.z));
            return sum / 4.0;
        #endif
        }
        #endif

        vec3 light(vec3 base, vec4 finish) {
            vec3 n = normalize(normal), t = normalize(tangent.xyz);
            vec3 up = n;
            n = normalize(n - finish.x * t - finish.y * cross(t, n) * tangent.w);
            vec3 toEye = normalize(eye - position);
            float metal = finish.z, smoothness = finish.w;
            float sharp = exp2(2.0 + 8.0 * smoothness);
            vec3 mirror = mix(vec3(0.05 + 0.1 * smoothness), base * 1.5, metal);
            mirror += (1.0 - mirror) * pow(1.0 - max(0.0, dot(n, toEye)), 5.0) * smoothness * 0.5;
            vec3 sum = base * sky * (0.8 + 0.2 * n.y) * (1.0 - 0.5 * metal);
            vec3 back = reflect(-toEye, n);
            vec3 room = sky * 0.6 + (lights > 0 ? lightColors[0].rgb * 0.28 : vec3(0.0)) * smoothstep(0.2, 1.0, back.y);
            sum += mirror * smoothness * room * (0.3 + 1.2 * max(0.0, back.y));
            for (int i = 0; i < lights; i++) {
                vec3 way = wayTo(i, position);
                vec3 to = normalize(way);
                float falls = left(i, way);
        #ifdef SHADOWS
                if (i == 0) falls *= lightAt(position, up);
        #endif
                float facing = max(0.0, dot(n, to));
                float shine = pow(max(0.0, dot(n, normalize(to + toEye))), sharp) * (sharp + 8.0) / 60.0;
                sum += lightColors[i].rgb * falls * (base * facing * (1.0 - 0.6 * metal) + mirror * shine * min(1.0, facing * 4.0));
            }
            // What is brighter than white runs into it softly.
            vec3 over = max(sum - 0.8, 0.0);
            return min(sum, 0.8) + 0.2 * over / (over + 0.2);
        }

        """;
}
