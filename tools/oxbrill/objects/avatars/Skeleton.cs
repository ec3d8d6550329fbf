/*
 * Reads three separate arrays in order: nodes as pairs of integers, ids, and axes.
 */
namespace Oxbrill;

public sealed class Skeleton(ObjectReader r)
{
    public readonly Node[] m_Node = r.ReadArray(() => new Node(r.ReadInt32(), r.ReadInt32()));
    public readonly uint[] m_ID = r.ReadUInt32Array();
    public readonly Axes[] m_AxesArray = r.ReadArray(() => new Axes(r));
}
