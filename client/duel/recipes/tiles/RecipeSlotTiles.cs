using System.Numerics;
using Corvane3;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Kestrel.Duel.Recipe;

/// <summary>The tiles beside a monster of the extra-deck list.</summary>
public sealed class RecipeSlotTiles : Component, IFlat
{
    private const float Padding = 6, SynchroHeight = 24;
    private static readonly Vector2 LargestTile = new(96, 122);

    private readonly List<RecipeTileView> views = [];

    public Grid grid { get; set; } = null!;

    public Node tile { get; set; } = null!;

    public Label synchroLine { get; set; } = null!;

    public void Show(Recipe recipe, RecipeTileLayout layout, Vector2 room)
    {
        (synchroLine.Node.Active, synchroLine.Text) = (layout.synchroSum > 0, Loc.Text("[?] total", $"{layout.synchroSum}"));
        var (cells, bottom) = (new Vector2(layout.columns, layout.rows), layout.synchroSum > 0 ? SynchroHeight : 0);
        room -= new Vector2(2 * Padding, 2 * Padding + bottom) + grid.Spacing * (cells - Vector2.One);
        (grid.LimitCount, grid.CellSize) = (layout.columns, Vector2.Min(room / cells, LargestTile));
        grid.Rect!.AnchoredPosition = new Vector2(0, bottom / 2);
        foreach (var shown in layout.tiles)
        {
            var copy = tile.Clone(grid.Node);
            copy.Active = true;
            views.Add(copy.Get<RecipeTileView>()!);
            views[^1].Show(shown, recipe, grid.CellSize);
        }
    }

    public void SetStatus(RecipeStatus status)
    {
        foreach (var (slot, view) in views.Index()) view.SetMatched(status.matches.GetValueOrDefault(slot) is { Count: > 0 });
    }
}
