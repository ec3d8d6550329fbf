/*
 * Adds a mesh, its bones and blend shape weights to the common renderer fields.
 */
namespace Oxbrill;

public sealed class SkinnedMeshRenderer : Renderer
{
    public readonly PPtr<Mesh> m_Mesh;
    public readonly PPtr<Transform>[] m_Bones;
    public readonly float[] m_BlendShapeWeights;

    public SkinnedMeshRenderer(ObjectReader r) : base(r)
    {
        // Only versions 2.0 to 2.5 have another reference here.
        r.Skip(6).Align().SkipPPtrs(r.Within(2) && r.Below(2, 6) ? 1 : 0);
        (m_Mesh, m_Bones) = (new(r), r.ReadPPtrArray<Transform>());
        m_BlendShapeWeights = r.From(4, 3) ? r.ReadSingleArray() : [];
    }
}
