/*
 * Reads one condition as four numbers, stored in the order of the declarations.
 */
namespace Oxbrill;

public sealed class ConditionConstant(ObjectReader r)
{
    public readonly uint m_ConditionMode = r.ReadUInt32(), m_EventID = r.ReadUInt32();
    public readonly float m_EventThreshold = r.ReadSingle(), m_ExitTime = r.ReadSingle();
}
