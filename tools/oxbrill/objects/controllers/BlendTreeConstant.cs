/*
 * Reads a tree's nodes and, below 4.5 only, the value description that follows them.
 */
namespace Oxbrill;

public sealed class BlendTreeConstant(ObjectReader r)
{
    public readonly BlendTreeNodeConstant[] m_NodeArray = r.ReadArray(() => new BlendTreeNodeConstant(r));
    public readonly ValueArrayConstant? m_BlendEventArrayConstant = r.Below(4, 5) ? new(r) : null;
}
