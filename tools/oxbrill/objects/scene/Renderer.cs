/*
 * Reads the common renderer fields in file order and skips by version what isn't kept. The skips
 * must add up exactly, because SkinnedMeshRenderer goes on reading where this constructor stops.
 */
namespace Oxbrill;

/// <summary>What all renderers store. Only the materials and the batching are kept.</summary>
public abstract class Renderer : Component
{
    public readonly PPtr<Material>[] m_Materials;
    public readonly StaticBatchInfo? m_StaticBatchInfo;
    public readonly uint[] m_SubsetIndices = [];

    protected Renderer(ObjectReader r) : base(r)
    {
        SkipFlags(r);
        m_Materials = r.SkipIf(r.From(3), 16).SkipIf(r.From(5), 16).ReadPPtrArray<Material>();

        // From 5.5 a range takes the place of the index list, so at most one of the two is read.
        if (r.From(5, 5)) m_StaticBatchInfo = new(r);
        else if (r.From(3)) m_SubsetIndices = r.ReadUInt32Array();
        if (r.From(3)) r.SkipPPtrs(1);
        else r.Skip(16);

        if (r.From(5, 4)) r.SkipPPtrs(2);
        else if (r.From(3, 5)) r.Skip(1).Align().SkipIf(r.From(5), 4).SkipPPtrs(1);
        if (r.From(4, 3)) r.Skip(r.From(4, 4) ? 6 : 4).Align();
    }

    private static void SkipFlags(ObjectReader r)
    {
        // The bytes add up by version: 2019.3 skips 6 + 1 + 1 = 8 before aligning.
        if (r.From(5, 4)) r.Skip(6).SkipIf(r.From(2017, 2), 1).SkipIf(r.From(2019, 3), 1).SkipIf(r.From(2020), 1).SkipIf(r.From(2021), 1).Align();
        else if (r.From(5)) r.Skip(1).Align().Skip(2).Align();
        r.SkipIf(r.From(2018), 4).SkipIf(r.From(2018, 3), 4).Skip(4);
    }
}
