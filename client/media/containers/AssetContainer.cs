using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Sound;
using Corvane3;

namespace Birchen;

/// <summary>Things of a pack that belong together, by their own names.</summary>
public class AssetContainer
{
    protected Dictionary<string, object?> m_table { get; } = [];

    public object?[]? m_container { get; set; }

    [Contract] public int ObjectCount => m_container?.Length ?? 0;

    [Contract] public string[] AllAssetNames => [.. m_table.Keys];

    /// <summary>Called when the container was loaded.</summary>
    [Contract] public virtual void OnEnable() => RebuildTable();

    public virtual void RebuildTable()
    {
        m_table.Clear();
        foreach (var asset in m_container ?? [])
            if (NameOf(asset) is { } name) m_table[name] = asset;
    }

    /// <summary>Null if there is nothing of that name, or something of another type.</summary>
    public T? Get<T>(string name) where T : class => m_table.GetValueOrDefault(name) as T;

    [Contract] public bool TryGet<T>(string name, out T? asset) where T : class => (asset = Get<T>(name)) is not null;

    private static string? NameOf(object? asset) => asset switch
    {
        Node node => node.Name,
        Texture texture => texture.Name,
        Material material => material.Name,
        SoundClip clip => clip.Name,
        _ => null,
    };
}
