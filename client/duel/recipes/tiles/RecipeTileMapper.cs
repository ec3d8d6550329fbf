using Corvane3;
using Corvane3.Data;

namespace Kestrel.Duel.Recipe;

/// <summary>Decides what the tiles of a recipe show.</summary>
public static class RecipeTileMapper
{
    private const int MaxIcons = 3;

    public static RecipeTileLayout Layout(Recipe recipe) => new([.. recipe.slots.Select(slot => Map(slot, recipe))],
        recipe.kind == RecipeKind.Synchro ? RecipeDataSource.GetCard(recipe.cardId)?.Level ?? 0 : 0);

    public static RecipeTile Map(RecipeSlot slot, Recipe owner)
    {
        var tile = slot.kind switch
        {
            SlotKind.LevelSum => LevelSumTile(slot, owner),
            SlotKind.NamedCard => ArtOf(slot) is > 0 and var art ? new RecipeTile(TileKind.Art, art) : new RecipeTile(TileKind.Unknown),
            _ => RuleTile(slot, slot.facets ?? new RecipeSlotFacets()),
        };
        return tile with { count = slot.Count.Length > 0 ? "×" + slot.Count : "" };
    }

    /// <summary>The original print, if the slot names it.</summary>
    private static int ArtOf(RecipeSlot slot) =>
        slot.namedIds.Where(id => id > 0).OrderBy(id => RecipeDataSource.GetCard(id) is not { Alias: 0 }).FirstOrDefault();

    private static RecipeTile LevelSumTile(RecipeSlot slot, Recipe owner)
    {
        var level = owner.slots.Where(other => other.kind == SlotKind.NamedCard).Select(other => RecipeDataSource.GetCard(ArtOf(other))?.Level ?? 0)
            .FirstOrDefault(level => level > 0, slot.levelSum);
        var text = (slot.levelSumExact ? "=" : "≥") + (level < 1 ? "?" : $"{level}");
        return new RecipeTile(TileKind.Rule, word: Loc.Text("Tributes")) { icons = [new TileIcon(IconKind.Level, text)] };
    }

    private static RecipeTile RuleTile(RecipeSlot slot, RecipeSlotFacets facets)
    {
        if (facets.setcode != 0 && string.IsNullOrEmpty(facets.setName)) return new RecipeTile(TileKind.Unknown);
        List<int> levels = slot.requiredLevel > 0 ? [slot.requiredLevel] : facets.levels;
        List<TileIcon> icons =
        [
            .. IconsOf(IconKind.Attribute, ArcanNames.AttributeBits, facets.attributes), .. IconsOf(IconKind.Race, ArcanNames.RaceBits, facets.races),
        ];
        if (levels.Count > 0) icons.Insert(0, new TileIcon(IconKind.Level, RecipeLegend.LevelText(levels, "≤", "≥")));
        if (facets.tuner == TunerRole.Tuner) icons.Add(new TileIcon(IconKind.Tuner));

        var word = RecipeLegend.Join([
            .. icons.Skip(MaxIcons).Select(icon => icon.Word), string.Join(" / ", slot.namedIds.Select(RecipeDataSource.NameOf)), facets.setName,
            facets.cardKind == 0 ? "" : StringHelper.SecondType(facets.cardKind), facets.tuner == TunerRole.NonTuner ? Loc.Text("non-Tuner")
                : ""]);
        if (icons.Count > 0 || word.Length > 0) return new RecipeTile(TileKind.Rule, word: word) { icons = [.. icons.Take(MaxIcons)] };
        if (facets.custom) return new RecipeTile(TileKind.Unknown);
        var wideMask = (facets.attributes, facets.races) switch
        {
            (not 0, 0) => StringHelper.Attribute(facets.attributes),
            (0, not 0) => StringHelper.Race(facets.races),
            _ => Loc.Text("any"),
        };
        return new RecipeTile(TileKind.Rule, word: wideMask);
    }

    /// <summary>Returns the icons of a mask; empty if it has more than two bits.</summary>
    private static IEnumerable<TileIcon> IconsOf(IconKind kind, IReadOnlyList<int> bits, int mask) =>
        int.PopCount(mask) > 2 ? [] : bits.Where(bit => (mask & bit) != 0).Select(bit => new TileIcon(kind, bits: bit));
}
