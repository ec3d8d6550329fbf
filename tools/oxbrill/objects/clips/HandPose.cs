/*
 * Reads a grab transform, a float array and four single floats, in field order.
 */
namespace Oxbrill;

public sealed class HandPose(ObjectReader r)
{
    public readonly @xform m_GrabX = new(r);
    public readonly float[] m_DoFArray = r.ReadSingleArray();
    public readonly float m_Override = r.ReadSingle(), m_CloseOpen = r.ReadSingle(), m_InOut = r.ReadSingle(), m_Grab = r.ReadSingle();
}
