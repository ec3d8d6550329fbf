using System.Numerics;
using DeckLocation = Corvane3.UI.DeckView.DeckLocation;

namespace Corvane3.UI;

/// <summary>Where the cards of one section lie. Positions are card centers, from the middle of the grid's upper edge.</summary>
public readonly record struct DeckGrid(int Columns, int Rows, Vector2 Cell, float Width)
{
    public const float Gap = 4;

    private const int UsualDeck = 40, MinColumns = 10, MaxMainRows = 6, ExtraRowLength = 15;

    /// <summary>What the headers leave of the desktop layout's height for the cards of all three sections.</summary>
    private const float DesktopHeight = 616;

    private const float CardShape = 1.4f;
    private static readonly Vector2 MobileCell = new(130, 186);

    public float Height => (Rows - 1) * RowPitch + Cell.Y;

    /// <summary>Negative where the cards overlap.</summary>
    public float Spacing => (Width - Cell.X * Columns) / (Columns - 1);

    private float RowPitch => Cell.Y + Gap;

    /// <summary>
    /// The desktop layout has all three sections in sight: the size of the main deck decides how large the cards are, and the others overlap
    /// where they are many. The mobile layout scrolls.
    /// </summary>
    public static DeckGrid For(DeckLocation location, int count, int mainCount, bool isMobile, float width)
    {
        if (isMobile)
        {
            var inRow = Math.Max(2, (int)((width + Gap) / (MobileCell.X + Gap)));
            return new DeckGrid(inRow, LinesFor(count, inRow), MobileCell, width);
        }
        var main = Math.Max(UsualDeck, mainCount);
        var (cell, mainRows) = Enumerable.Range(2, MaxMainRows - 1).Select(rows => (Cell: CellFor(main, rows, width), rows)).MaxBy(row => row.Cell);
        var columns = Math.Max(MinColumns, LinesFor(main, mainRows));
        var lines = location switch { DeckLocation.MainDeck => mainRows, DeckLocation.ExtraDeck => LinesFor(count, Math.Max(ExtraRowLength, columns)), _ => 1 };
        return new DeckGrid(Math.Max(columns, LinesFor(count, lines)), lines, new(cell, cell * CardShape), width);
    }

    public Vector2 SlotOf(int index) => new((Cell.X - Width) / 2 + index % Columns * (Cell.X + Spacing), -Cell.Y / 2 - index / Columns * RowPitch);

    /// <summary>The width of a card for which both the columns and all three sections have room.</summary>
    private static float CellFor(int mainCount, int mainRows, float width)
    {
        var across = (width + Gap) / Math.Max(MinColumns, LinesFor(mainCount, mainRows)) - Gap;
        var down = (DesktopHeight - (mainRows - 1) * Gap) / (CardShape * (mainRows + 2));
        return Math.Min(across, down);
    }

    private static int LinesFor(int count, int perLine) => Math.Max(1, (count + perLine - 1) / perLine);
}
