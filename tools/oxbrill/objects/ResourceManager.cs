/*
 * Keeps named references as an array of pairs, so finding a name takes a search.
 */
namespace Oxbrill;

public sealed class ResourceManager : Object
{
    public readonly KeyValuePair<string, PPtr<Object>>[] m_Container;

    public ResourceManager(ObjectReader r) : base(r) => m_Container = r.ReadNamed(() => new PPtr<Object>(r));
}
