/*
 * Adds one enabled byte, read with its padding before a derived class's fields.
 */
namespace Oxbrill;

public abstract class Behaviour : Component
{
    public readonly byte m_Enabled;

    protected Behaviour(ObjectReader r) : base(r) => m_Enabled = r.Aligned(r.ReadByte());
}
