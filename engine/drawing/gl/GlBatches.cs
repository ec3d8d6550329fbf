using System.Runtime.InteropServices;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// Sorts what is drawn into as few draw calls as possible. A thing joins an earlier batch of its look when it touches
/// nothing that was drawn since, so the picture stays the same as if all were drawn in order.
/// </summary>
internal sealed class GlBatches
{
    private const int LookBack = 12;
    private readonly List<GlBatch> batches = [];

    public int Count { get; private set; }

    public ReadOnlySpan<GlBatch> All => CollectionsMarshal.AsSpan(batches)[..Count];

    public GlBatch For(GlDrawState look, Rect area)
    {
        var batch = Earlier(look, area) ?? Next(look);
        batch.Cover(area);
        return batch;
    }

    public void Clear() => Count = 0;

    private GlBatch? Earlier(GlDrawState look, Rect area)
    {
        for (var i = Count - 1; i >= Math.Max(0, Count - LookBack); i--)
        {
            if (batches[i].Look == look) return batches[i];
            if (batches[i].Touches(area)) return null;
        }
        return null;
    }

    private GlBatch Next(GlDrawState look)
    {
        if (Count == batches.Count) batches.Add(new GlBatch());
        var batch = batches[Count++];
        batch.Begin(look);
        return batch;
    }
}
