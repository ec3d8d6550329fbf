namespace Corvane3.Engine.Drawing;

/// <summary>Parts of a picture that have to be painted anew, from -1 to 1 on each axis. They do not overlap.</summary>
public sealed class DirtyRegions
{
    private const int MaxParts = 4;
    private static readonly Rect Whole = new(-1, -1, 2, 2);
    private readonly List<Rect> parts = [];

    public IReadOnlyList<Rect> Parts => parts;

    public void Add(Rect area)
    {
        if (area.Width <= 0 || area.Height <= 0) return;
        for (var i = parts.Count - 1; i >= 0; i--)
        {
            if (!parts[i].Overlaps(area) && parts.Count < MaxParts) continue;
            area = area.Union(parts[i]);
            parts.RemoveAt(i);
            i = parts.Count; // the larger area may meet others
        }
        parts.Add(area);
    }

    public void AddAll()
    {
        parts.Clear();
        parts.Add(Whole);
    }

    public void Clear() => parts.Clear();
}
