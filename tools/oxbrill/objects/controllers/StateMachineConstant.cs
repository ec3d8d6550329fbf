/*
 * Reads one state machine: its states, the transitions from any state, the selector states and two
 * closing numbers. Below version 5 no selector states are stored, not even a count.
 */
namespace Oxbrill;

public sealed class StateMachineConstant(ObjectReader r)
{
    public readonly StateConstant[] m_StateConstantArray = r.ReadArray(() => new StateConstant(r));
    public readonly TransitionConstant[] m_AnyStateTransitionConstantArray = r.ReadArray(() => new TransitionConstant(r));
    public readonly SelectorStateConstant[] m_SelectorStateConstantArray = r.From(5) ? r.ReadArray(() => new SelectorStateConstant(r)) : [];
    public readonly uint m_DefaultState = r.ReadUInt32(), m_MotionSetCount = r.ReadUInt32();
}
