namespace Corvane3.Engine.Drawing;

/// <summary>Things of one look that go out in one draw call, with the areas of the screen that they cover.</summary>
internal sealed class GlBatch
{
    private const int MaxCompared = 256;
    private readonly List<Rect> areas = [];
    private Rect bounds;

    public GlDrawState Look { get; private set; }

    public List<uint> Indices { get; } = [];

    public void Begin(GlDrawState look)
    {
        Look = look;
        Indices.Clear();
        areas.Clear();
    }

    public void Cover(Rect area)
    {
        bounds = areas.Count == 0 ? area : bounds.Union(area);
        areas.Add(area);
    }

    /// <summary>
    /// True if the batch draws into the area. May also be true of a crowded batch that does not, since comparing would take longer than drawing.
    /// </summary>
    public bool Touches(Rect area)
    {
        if (!bounds.Overlaps(area)) return false;
        if (areas.Count > MaxCompared) return true;
        foreach (var other in areas)
            if (other.Overlaps(area)) return true;
        return false;
    }
}
