namespace Oxbrill;

/// <summary>The table of contents of a bundle: its assets by container path.</summary>
public sealed class AssetBundle : NamedObject
{
    public readonly PPtr<Object>[] m_PreloadTable;
    public readonly KeyValuePair<string, AssetInfo>[] m_Container;

    public AssetBundle(ObjectReader r) : base(r) => (m_PreloadTable, m_Container) = (r.ReadPPtrArray<Object>(), r.ReadNamed(() => new AssetInfo(r)));
}
