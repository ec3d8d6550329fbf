using System.Collections.Concurrent;
using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>Runs the shaders of materials in Skia, so that a picture painted without a window looks like the one in it.</summary>
internal static class SkiaMaterials
{
    private const string Head = """
        uniform shader source;
        uniform float2 sourceSize;
        uniform float time;
        uniform float4 tintIn;
        uniform float3 uvX;
        uniform float3 uvY;
        uniform float3 placeX;
        uniform float3 placeY;
        vec4 picture(vec2 at) { vec2 p = clamp(at, 0.0, 1.0); return source.eval(vec2(p.x, 1.0 - p.y) * sourceSize); }

        """;

    private const string Tail = """

        half4 main(float2 at) {
            float3 p = float3(at, 1.0);
            return half4(paint(vec2(dot(p, uvX), dot(p, uvY)), vec2(dot(p, placeX), dot(p, placeY)), tintIn));
        }
        """;

    private static readonly ConcurrentDictionary<string, SKRuntimeEffect?> Effects = new();

    /// <summary>The paint of a material for one area. Null if it has no shader that can be used.</summary>
    public static SKShader? For(Material material, SKShader picture, Texture texture, ReadOnlySpan<DrawVertex> corners, float time)
    {
        if (ShaderLibrary.Shared.Find(material.Shader) is not { } shader) return null;
        if (Effects.GetOrAdd(Code(shader, material), code => Compile(shader, code)) is not { } effect) return null;
        var builder = new SKRuntimeShaderBuilder(effect); // disposing of it would take the shared effect along
        var tint = corners[0].Color;
        var alpha = (tint >> 24) / 255f;
        builder.Children["source"] = picture;
        builder.Uniforms["sourceSize"] = new[] { (float)texture.Width, texture.Height };
        Set(builder, "time", time);
        Set(builder, "tintIn", (tint & 255) / 255f * alpha, (tint >> 8 & 255) / 255f * alpha, (tint >> 16 & 255) / 255f * alpha, alpha);
        SetMap(builder, "uv", corners, corner => corner.Uv);
        SetMap(builder, "place", corners, corner => corner.Place);
        foreach (var property in shader.Properties) Set(builder, property, material);
        return builder.Build();
    }

    private static SKRuntimeEffect? Compile(Shader shader, string code)
    {
        var effect = SKRuntimeEffect.CreateShader(code, out var errors);
        if (effect == null) ShaderLibrary.Shared.Reject(shader, errors);
        return effect;
    }

    private static string Code(Shader shader, Material material)
    {
        var code = new StringBuilder(Head);
        foreach (var property in shader.Properties)
        {
            if (property.Kind == PropertyKind.Texture)
            {
                code.Append($"uniform shader {property.Name}_texture;\nuniform float4 {property.Name}_place;\nuniform float2 {property.Name}_size;\n");
                code.Append(
                    $"vec4 {property.Name}(vec2 at) {{ vec2 p = at * {property.Name}_place.xy + {property.Name}_place.zw; return "
                    + $"{property.Name}_texture.eval(vec2(p.x, 1.0 - p.y) * {property.Name}_size); }}\n");
            }
            else code.Append($"uniform {(property.Kind == PropertyKind.Float ? "float" : "float4")} {property.Name};\n");
        }
        return code.Append(shader.Code(material.Keywords)).Append(Tail).ToString();
    }

    private static void Set(SKRuntimeShaderBuilder builder, ShaderProperty property, Material material)
    {
        if (property.Kind == PropertyKind.Texture)
        {
            var slot = material.Textures.TryGetValue(property.Name, out var set) ? set : new TextureSlot(Texture.White);
            var tile = slot.Texture.Repeats ? SKShaderTileMode.Repeat : SKShaderTileMode.Clamp;
            builder.Children[property.Name + "_texture"] = slot.Texture.Image.ToShader(tile, tile, SkiaConversions.Smooth);
            Set(builder, property.Name + "_place", slot.Scale.X, slot.Scale.Y, slot.Offset.X, slot.Offset.Y);
            Set(builder, property.Name + "_size", slot.Texture.Width, slot.Texture.Height);
            return;
        }
        var value = material.Values.TryGetValue(property.Name, out var own) ? own : property.Default;
        if (property.Kind == PropertyKind.Float) Set(builder, property.Name, value.X);
        else Set(builder, property.Name, value.X, value.Y, value.Z, value.W);
    }

    /// <summary>Sets a uniform, if there is one: one that is not used in the shader's code does not exist in the program.</summary>
    private static void Set(SKRuntimeShaderBuilder builder, string name, params float[] values)
    {
        if (builder.Effect.Uniforms.Contains(name)) builder.Uniforms[name] = values.Length == 1 ? values[0] : values;
    }

    /// <summary>Sets how a value of the corners changes over the area: evenly with the place.</summary>
    private static void SetMap(SKRuntimeShaderBuilder builder, string name, ReadOnlySpan<DrawVertex> corners, Func<DrawVertex, Vector2> value)
    {
        var map = SkiaComposer.MapOf(corners, value);
        Set(builder, name + "X", map.M11, map.M21, map.M31);
        Set(builder, name + "Y", map.M12, map.M22, map.M32);
    }
}
