/*
 * Places the items in equal cells, filling each row before the next. Columns is the base of
 * everything: it comes from the limit or from the current width, and Rows follows from it. Heights
 * therefore make sense only once the width is settled, which is the order LayoutPass keeps.
 */
using System.Numerics;

namespace Corvane3.Engine.Layout;

/// <summary>Children in cells of one size, row by row from the upper left.</summary>
public sealed class Grid : LayoutGroup
{
    private Vector2 cellSize = new(100);
    private Vector2 spacing;
    private GridLimit limit;
    private int limitCount = 2;

    public Vector2 CellSize { get => cellSize; set => Change(ref cellSize, value); }

    public Vector2 Spacing { get => spacing; set => Change(ref spacing, value); }

    public GridLimit Limit { get => limit; set => Change(ref limit, value); }

    /// <summary>The number of columns or rows that <see cref="Limit"/> speaks of.</summary>
    public int LimitCount { get => limitCount; set => Change(ref limitCount, Math.Max(1, value)); }

    /// <summary>
    /// In the free case n cells have n - 1 gaps, so one spacing is added to the room before
    /// dividing: width 430, cells of 100 and spacing 10 give 440.001 / 110, thus 4. The 0.001 keeps
    /// an exact fit from being rounded down to 3.
    /// </summary>
    public int Columns => limit switch
    {
        GridLimit.Columns => limitCount,
        GridLimit.Rows => CellsFor(Items.Count, limitCount),
        _ => Math.Max(1, (int)MathF.Floor((Rect!.Width - Padding.Horizontal + spacing.X + 0.001f) / (cellSize.X + spacing.X))),
    };

    public int Rows => CellsFor(Items.Count, Columns);

    protected override Extent MeasureContent(Axis axis)
    {
        if (axis == Axis.Vertical) return Extent.Fixed(LengthOf(Rows, axis) + PaddingOn(axis));
        // A free grid wishes to be about square: 10 items prefer 4 columns, but it can shrink to
        // one.
        var preferred = limit == GridLimit.Free ? (int)MathF.Ceiling(MathF.Sqrt(Items.Count)) : Columns;
        var min = limit == GridLimit.Free ? 1 : Columns;
        return new Extent(LengthOf(min, axis) + PaddingOn(axis), LengthOf(preferred, axis) + PaddingOn(axis));
    }

    protected override void ArrangeContent(Axis axis)
    {
        var columns = Columns;
        // With fewer items than columns only the used cells count, so that a short single row is
        // aligned as a whole.
        var cells = axis == Axis.Horizontal ? Math.Min(columns, Math.Max(1, Items.Count)) : Rows;
        var start = AlignedStart(axis, LengthOf(cells, axis));
        var step = cellSize[(int)axis] + spacing[(int)axis];
        for (var i = 0; i < Items.Count; i++)
        {
            var cell = axis == Axis.Horizontal ? i % columns : i / columns;
            Items[i].Put(axis, start + cell * step, cellSize[(int)axis]);
        }
    }

    private float LengthOf(int cells, Axis axis) =>
        cells <= 0 ? 0 : cells * cellSize[(int)axis] + (cells - 1) * spacing[(int)axis];

    /// <summary>
    /// Rounds up, so 7 items across 3 make (7 + 2) / 3 = 3 lines; an empty grid still counts one.
    /// </summary>
    private static int CellsFor(int items, int across) => Math.Max(1, (items + across - 1) / across);
}
