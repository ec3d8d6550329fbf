/*
 * Ties a component to the one mesh that it refers to.
 */
namespace Oxbrill;

public sealed class MeshFilter : Component
{
    public readonly PPtr<Mesh> m_Mesh;

    public MeshFilter(ObjectReader r) : base(r) => m_Mesh = new(r);
}
