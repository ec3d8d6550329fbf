using Birchen;

namespace Corvane3;

/// <summary>Things of a pack under names that the container gives them.</summary>
public sealed class NamedAssetContainer : AssetContainer
{
    public string[]? m_keys { get; set; }

    public string[] AllNamedAssetNames => m_keys ?? [];

    public override void RebuildTable()
    {
        m_table.Clear();
        if (m_keys is null || m_container is null) return;
        for (var i = 0; i < Math.Min(m_keys.Length, m_container.Length); i++)
            if (m_keys[i].Length > 0) m_table[m_keys[i]] = m_container[i];
    }

    /// <summary>Makes the container at least this long.</summary>
    public void EnsureContainerLength(int length)
    {
        var container = m_container ?? [];
        if (container.Length < length) Array.Resize(ref container, length);
        m_container = container;
    }

    /// <summary>Puts a thing under a name, wherever that stands, or behind all others.</summary>
    public void Set<T>(string name, T? value) where T : class
    {
        if (name.Length == 0) return;
        m_keys ??= [];
        EnsureContainerLength(m_keys.Length);
        if (!m_keys.Contains(name))
        {
            m_keys = [.. m_keys, name];
            EnsureContainerLength(m_keys.Length);
        }
        for (var i = 0; i < m_keys.Length; i++)
            if (m_keys[i] == name) m_container![i] = value;
        m_table[name] = value;
    }
}
