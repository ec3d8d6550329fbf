using System.Text.Json;
using Corvane3;

namespace Kestrel.Duel.Recipe;

/// <summary>Recipes written by hand, which go before what a script says.</summary>
internal static class RecipeOverrides
{
    public const string OverridesPath = "Data/RecipeOverrides.json";

    public static Dictionary<int, Recipe> Read()
    {
        var recipes = new Dictionary<int, Recipe>();
        var path = DataFolder.Current.PathOf(OverridesPath);
        if (!File.Exists(path)) return recipes;
        try
        {
            foreach (var written in Json.Read<OverrideFile>(File.ReadAllText(path)).recipes ?? [])
            {
                if (written is not { cardId: > 0, slots: { } slots } || slots.TrueForAll(slot => slot is null)) continue;
                var kind = ParseEnum(written.kind, RecipeKind.Fusion);
                recipes[written.cardId] = new Recipe(written.cardId, kind, [.. slots.OfType<OverrideSlot>().Select(SlotOf)], "override");
            }
            if (recipes.Count > 0) RecipeLog.Always($"loaded {recipes.Count} override(s) from {OverridesPath}");
        }
        catch (Exception failure) when (failure is IOException or JsonException or UnauthorizedAccessException)
        {
            RecipeLog.Warn($"could not read {OverridesPath}: {failure.Message}");
        }
        return recipes;
    }

    private static RecipeSlot SlotOf(OverrideSlot written)
    {
        var zones = (written.zones ?? "").Split('|').Aggregate(RecipeZone.None, (all, name) => all | ParseEnum(name, RecipeZone.None));
        var min = Math.Max(1, written.min);
        return new RecipeSlot
        {
            kind = ParseEnum(written.kind, SlotKind.AnyMonster), namedIds = written.ids ?? [], min = min, max = Math.Max(min, written.max),
            requiredLevel = written.requiredLevel, levelSum = written.levelSum, allowedZones = zones == RecipeZone.None ? RecipeZone.HandField : zones,
            legend = string.IsNullOrEmpty(written.legend) ? "monster" : written.legend,
        };
    }

    private static T ParseEnum<T>(string? text, T fallback) where T : struct => Enum.TryParse<T>(text, ignoreCase: true, out var value) ? value : fallback;

    private sealed record OverrideFile(List<OverrideRecipe?>? recipes);

    private sealed record OverrideRecipe(int cardId, string? kind, List<OverrideSlot?>? slots);

    private sealed record OverrideSlot(string? kind, int[]? ids, int min, int max, int requiredLevel, int levelSum, string? zones, string? legend);
}
