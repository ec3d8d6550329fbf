using System.Numerics;
using DeckLocation = Corvane3.UI.DeckView.DeckLocation;

namespace Corvane3.UI;

/// <summary>Where the cards of one section lie. Positions are card centers, from the middle of the grid's upper edge.</summary>
public readonly record struct DeckGrid(int Columns, int Rows, Vector2 Cell, float Width)
{
    public const float Gap = 4;

    private const int DesktopColumns = 10, MobileColumns = 6, MainRows = 4, ExtraRowLength = 15;
    private const float DesktopWidth = 756, MobileWidth = 800;
    private static readonly Vector2 DesktopCell = new(72, 101), MobileCell = new(130, 186);

    public float Height => Rows * (Cell.Y + Gap) - Gap;

    /// <summary>Negative where the cards overlap.</summary>
    public float Spacing => (Width - Cell.X * Columns) / (Columns - 1);

    /// <summary>The desktop layout squeezes a full section into its rows; the mobile layout adds rows.</summary>
    public static DeckGrid For(DeckLocation location, int count, bool isMobile)
    {
        if (isMobile) return new DeckGrid(MobileColumns, LinesFor(count, MobileColumns), MobileCell, MobileWidth);
        var rows = location switch { DeckLocation.MainDeck => MainRows, DeckLocation.ExtraDeck => LinesFor(count, ExtraRowLength), _ => 1 };
        return new DeckGrid(Math.Max(DesktopColumns, LinesFor(count, rows)), rows, DesktopCell, DesktopWidth);
    }

    public Vector2 SlotOf(int index) => new((Cell.X - Width) / 2 + index % Columns * (Cell.X + Spacing), -Cell.Y / 2 - index / Columns * (Cell.Y + Gap));

    private static int LinesFor(int count, int perLine) => Math.Max(1, (count + perLine - 1) / perLine);
}
