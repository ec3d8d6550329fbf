using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// How something is drawn, as data: a shader by name, values for its properties, and the state around it.
/// The same material serves flat pictures and things in space. Values that are not set are the shader's own.
/// </summary>
public sealed class Material(string shader, string name = "")
{
    /// <summary>The property that holds the main picture, and the one that colors it. Every shader has them.</summary>
    public const string Picture = "Picture", Tint = "Tint";

    /// <summary>The keyword by which every shader leaves out what is less than half there, so that it hides nothing behind it.</summary>
    public const string Cut = "Cut";

    private readonly MaterialValues values = new();
    private readonly HashSet<string> keywords = new(StringComparer.Ordinal);
    private int keywordChanges;
    private int? queue;

    public string Name { get; set; } = name;

    /// <summary>The name of a file in the shader folder, without its ending.</summary>
    public string Shader { get; set; } = shader;

    public Blend Blend { get; set; } = Blend.Alpha;

    /// <summary>Which sides of a triangle are left out. Like the depth test, it is meant for meshes: flat things have two sides.</summary>
    public Cull Cull { get; set; } = Cull.Back;

    public DepthTest DepthTest { get; set; } = DepthTest.LessOrEqual;

    /// <summary>If true, things with this material write their depth. Opaque ones do in any case.</summary>
    public bool WritesDepth { get; set; }

    public Stencil? Stencil { get; set; }

    /// <summary>The drawing order of things in space, the lowest first. 2000 is opaque, 3000 is transparent. Lit or opaque shaders default to opaque.</summary>
    public int Queue
    {
        get => queue ?? (Blend == Blend.Opaque || ShaderLibrary.Shared.Find(Shader) is { IsLit: true } ? 2000 : 3000);
        set => queue = value;
    }

    /// <summary>True if nothing behind the thing shines through it.</summary>
    public bool IsSolid => Queue < 2500;

    public IReadOnlyDictionary<string, Vector4> Values => values.Values;
    public IReadOnlyDictionary<string, TextureSlot> Textures => values.Textures;
    public IReadOnlySet<string> Keywords => keywords;

    /// <summary>Grows whenever a value or a keyword changes.</summary>
    public int Version => values.Version + keywordChanges;

    /// <summary>Whether the shader knows the property.</summary>
    public bool Has(string property) =>
        property is Picture or Tint || (ShaderLibrary.Shared.Find(Shader)?.Has(property) ?? Values.ContainsKey(property) || Textures.ContainsKey(property));

    public void Set(string property, float value) => Set(property, new Vector4(value, 0, 0, 0));

    public void Set(string property, Rgba color) => Set(property, new Vector4(color.R, color.G, color.B, color.A));

    public void Set(string property, Vector4 value) => values.Set(property, value);

    public void Set(string property, Texture texture) => Set(property, new TextureSlot(texture));

    public void Set(string property, TextureSlot texture) => values.Set(property, texture);

    public void SetKeyword(string keyword, bool on)
    {
        if (!(on ? keywords.Add(keyword) : keywords.Remove(keyword))) return;
        keywordChanges++;
        AppearanceVersion.Note();
    }

    public float GetFloat(string property) => GetVector(property).X;

    public Vector4 GetVector(string property) => Values.GetValueOrDefault(property);

    public Texture? GetTexture(string property) => Textures.TryGetValue(property, out var slot) ? slot.Texture : null;

    /// <summary>A copy of its own, for one user to change.</summary>
    public Material Clone()
    {
        var copy = new Material(Shader, Name)
        {
            Blend = Blend, Cull = Cull, DepthTest = DepthTest, WritesDepth = WritesDepth, Stencil = Stencil, queue = queue,
        };
        copy.values.CopyFrom(values);
        copy.keywords.UnionWith(keywords);
        return copy;
    }
}
