using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// How something is drawn, as data: a shader by name, values for its properties, and the state around it.
/// The same material serves flat pictures and things in space. Values that are not set are the shader's own.
/// </summary>
public sealed class Material(string shader, string name = "")
{
    private readonly Dictionary<string, Vector4> values = new(StringComparer.Ordinal);
    private readonly Dictionary<string, TextureSlot> textures = new(StringComparer.Ordinal);
    private readonly HashSet<string> keywords = new(StringComparer.Ordinal);

    public string Name { get; set; } = name;

    /// <summary>The name of a file in the shader folder, without its ending.</summary>
    public string Shader { get; set; } = shader;

    public Blend Blend { get; set; } = Blend.Alpha;
    public Cull Cull { get; set; }
    public DepthTest DepthTest { get; set; } = DepthTest.Always;
    public bool WritesDepth { get; set; }
    public Stencil? Stencil { get; set; }

    /// <summary>Lower ones are drawn earlier among things in space. 2000 is solid, 3000 is see-through.</summary>
    public int Queue { get; set; } = 3000;

    public IReadOnlyDictionary<string, Vector4> Values => values;
    public IReadOnlyDictionary<string, TextureSlot> Textures => textures;
    public IReadOnlySet<string> Keywords => keywords;

    public void Set(string property, float value) => Set(property, new Vector4(value, 0, 0, 0));

    public void Set(string property, Rgba colour) => Set(property, new Vector4(colour.R, colour.G, colour.B, colour.A));

    public void Set(string property, Vector4 value)
    {
        if (values.TryGetValue(property, out var old) && old == value) return;
        values[property] = value;
        LookChanges.Note();
    }

    public void Set(string property, Texture texture) => Set(property, new TextureSlot(texture));

    public void Set(string property, TextureSlot texture)
    {
        textures[property] = texture;
        LookChanges.Note();
    }

    public void SetKeyword(string keyword, bool on)
    {
        if (on ? keywords.Add(keyword) : keywords.Remove(keyword)) LookChanges.Note();
    }

    public float GetFloat(string property) => values.GetValueOrDefault(property).X;

    public Vector4 GetVector(string property) => values.GetValueOrDefault(property);

    public Texture? GetTexture(string property) => textures.TryGetValue(property, out var slot) ? slot.Texture : null;

    /// <summary>A copy of its own, for one user to change.</summary>
    public Material Clone()
    {
        var copy = new Material(Shader, Name)
        {
            Blend = Blend, Cull = Cull, DepthTest = DepthTest, WritesDepth = WritesDepth, Stencil = Stencil, Queue = Queue,
        };
        foreach (var (property, value) in values) copy.values[property] = value;
        foreach (var (property, texture) in textures) copy.textures[property] = texture;
        copy.keywords.UnionWith(keywords);
        return copy;
    }
}
