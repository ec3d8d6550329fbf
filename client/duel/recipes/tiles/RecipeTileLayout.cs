namespace Kestrel.Duel.Recipe;

/// <summary>One tile for each slot. A synchro recipe also shows the level that its material adds up to.</summary>
public sealed record RecipeTileLayout(IReadOnlyList<RecipeTile> tiles, int synchroSum)
{
    public LayoutMode mode => (LayoutMode)Math.Min(tiles.Count, (int)LayoutMode.Overflow);

    public int columns => mode == LayoutMode.Overflow ? 3 : Math.Min(tiles.Count, 2);

    public int rows => columns == 0 ? 0 : (tiles.Count + columns - 1) / columns;
}
