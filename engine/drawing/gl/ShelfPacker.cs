/*
 * Hands out places on a page by filling shelves from left to right, opening a new shelf below the
 * last when none suits. Single places are not given back; Clear forgets them all at once.
 */
namespace Corvane3.Engine.Drawing;

/// <summary>Finds room for small rectangles on one page: rows as high as their first rectangle.</summary>
internal sealed class ShelfPacker(int pageWidth, int pageHeight)
{
    private readonly List<(int Y, int Height, int Used)> shelves = [];
    private int top;

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        (x, y) = (0, 0);
        var best = -1;
        for (var i = 0; i < shelves.Count; i++)
        {
            var shelf = shelves[i];
            // The limit keeps low rectangles off high shelves: a height of 20 takes shelves from
            // 20 to 32.
            var fits = shelf.Used + width <= pageWidth && shelf.Height >= height && shelf.Height <= height * 1.4f + 4;
            if (fits && (best < 0 || shelf.Height < shelves[best].Height)) best = i;
        }
        if (best < 0)
        {
            if (top + height > pageHeight || width > pageWidth) return false;
            shelves.Add((top, height, 0));
            top += height;
            best = shelves.Count - 1;
        }
        var found = shelves[best];
        (x, y) = (found.Used, found.Y);
        shelves[best] = found with { Used = found.Used + width };
        return true;
    }

    public void Clear()
    {
        shelves.Clear();
        top = 0;
    }
}
