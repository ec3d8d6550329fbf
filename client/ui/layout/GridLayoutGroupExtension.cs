using Corvane3.Engine.Layout;

namespace Corvane3.UI;

/// <summary>Tells how many columns and rows a grid has by now.</summary>
public static class GridLayoutGroupExtension
{
    public static (int Columns, int Rows) Size(this Grid grid)
    {
        var count = grid.Items.Count;
        if (count == 0) return (0, 0);
        return grid.Limit switch
        {
            GridLimit.Columns => (grid.LimitCount, GetAnotherAxisCount(count, grid.LimitCount)),
            GridLimit.Rows => (GetAnotherAxisCount(count, grid.LimitCount), grid.LimitCount),
            GridLimit.Free => FlexibleSize(grid),
            _ => throw new ArgumentOutOfRangeException(nameof(grid), $"Unexpected constraint: {grid.Limit}"),
        };
    }

    /// <summary>The lines that so many things need.</summary>
    public static int GetAnotherAxisCount(int totalCount, int axisCount) => (totalCount + axisCount - 1) / axisCount;

    /// <summary>The first row ends where a child no longer stands right of the one before it.</summary>
    private static (int Columns, int Rows) FlexibleSize(Grid grid)
    {
        var columns = 1;
        while (columns < grid.Items.Count && grid.Items[columns].AnchoredPosition.X > grid.Items[columns - 1].AnchoredPosition.X) columns++;
        return (columns, GetAnotherAxisCount(grid.Items.Count, columns));
    }
}
