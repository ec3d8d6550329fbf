/*
 * Reads one transition, which begins with its conditions and destination. The layout splits at
 * version 5, and both forms meet again at the last boolean, whose alignment ends the record.
 */
namespace Oxbrill;

public sealed class TransitionConstant
{
    public readonly ConditionConstant[] m_ConditionConstantArray;
    public readonly uint m_DestinationState, m_FullPathID, m_ID, m_UserID;
    public readonly float m_TransitionDuration, m_TransitionOffset, m_ExitTime;
    public readonly bool m_HasExitTime, m_HasFixedDuration;
    public readonly int m_InterruptionSource;
    public readonly bool m_OrderedInterruption, m_Atomic, m_CanTransitionToSelf;

    public TransitionConstant(ObjectReader r)
    {
        (m_ConditionConstantArray, m_DestinationState) = (r.ReadArray(() => new ConditionConstant(r)), r.ReadUInt32());
        // Stays 0 below version 5, where m_ID follows the destination directly.
        if (r.From(5)) m_FullPathID = r.ReadUInt32();
        m_ID = r.ReadUInt32();
        m_UserID = r.ReadUInt32();
        m_TransitionDuration = r.ReadSingle();
        m_TransitionOffset = r.ReadSingle();
        // From version 5 an exit time, flags and an interruption source take the place of
        // m_Atomic. The two flags before the source leave the reader off alignment, hence the
        // Align before the integer.
        if (r.From(5))
        {
            (m_ExitTime, m_HasExitTime, m_HasFixedDuration) = (r.ReadSingle(), r.ReadBoolean(), r.ReadBoolean());
            (m_InterruptionSource, m_OrderedInterruption) = (r.Align().ReadInt32(), r.ReadBoolean());
        }
        else m_Atomic = r.ReadBoolean();
        // Below 4.5 no byte is read here, but the padding after m_Atomic must still be passed.
        m_CanTransitionToSelf = r.Aligned(r.From(4, 5) && r.ReadBoolean());
    }
}
