using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Drawing;

/// <summary>Values for a shader's properties. On a renderer they take the place of its material's for this one thing.</summary>
public sealed class MaterialValues
{
    private readonly Dictionary<string, Vector4> values = new(StringComparer.Ordinal);
    private readonly Dictionary<string, TextureSlot> textures = new(StringComparer.Ordinal);

    public IReadOnlyDictionary<string, Vector4> Values => values;

    public IReadOnlyDictionary<string, TextureSlot> Textures => textures;

    /// <summary>True if there are no values but picture and tint, which may differ between things that are drawn together.</summary>
    internal bool IsDefault => values.Keys.All(name => name == Material.Tint) && textures.Keys.All(name => name == Material.Picture);

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    public void Set(string property, float value) => Set(property, new Vector4(value, 0, 0, 0));

    public void Set(string property, Rgba color) => Set(property, new Vector4(color.R, color.G, color.B, color.A));

    public void Set(string property, Vector4 value)
    {
        if (values.TryGetValue(property, out var old) && old == value) return;
        values[property] = value;
        Change();
    }

    public void Set(string property, TextureSlot texture)
    {
        if (textures.TryGetValue(property, out var old) && old == texture) return;
        textures[property] = texture;
        Change();
    }

    internal void CopyFrom(MaterialValues other)
    {
        foreach (var (property, value) in other.values) values[property] = value;
        foreach (var (property, texture) in other.textures) textures[property] = texture;
    }

    private void Change()
    {
        Version++;
        AppearanceVersion.Note();
    }
}
