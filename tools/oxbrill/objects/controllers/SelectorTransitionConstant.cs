/*
 * Reads the destination before the conditions, the reverse of the order in TransitionConstant.
 */
namespace Oxbrill;

public sealed class SelectorTransitionConstant(ObjectReader r)
{
    public readonly uint m_Destination = r.ReadUInt32();
    public readonly ConditionConstant[] m_ConditionConstantArray = r.ReadArray(() => new ConditionConstant(r));
}
