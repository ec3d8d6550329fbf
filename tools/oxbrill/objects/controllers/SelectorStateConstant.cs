/*
 * Reads a selector state: transitions, an id, then one boolean and the padding after it.
 */
namespace Oxbrill;

public sealed class SelectorStateConstant(ObjectReader r)
{
    public readonly SelectorTransitionConstant[] m_TransitionConstantArray = r.ReadArray(() => new SelectorTransitionConstant(r));
    public readonly uint m_FullPathID = r.ReadUInt32();
    public readonly bool m_isEntry = r.Aligned(r.ReadBoolean());
}
