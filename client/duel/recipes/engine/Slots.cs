namespace Kestrel.Duel.Recipe;

/// <summary>The slots that procedures are made of.</summary>
internal static class Slots
{
    public static RecipeSlot? Named(int code, int min = 1, int max = 1) => code < 1 ? null : OneOf([code], null, min, max);

    public static RecipeSlot OneOf(int[] codes, Predicate<RecipeCardData>? filter, int min, int max) => new()
    {
        kind = filter is null ? SlotKind.NamedCard : SlotKind.Filter, namedIds = codes, filter = filter, min = min, max = max,
        legend = string.Join(" / ", codes.Select(RecipeDataSource.NameOf)),
    };

    public static RecipeSlot Filter(Predicate<RecipeCardData>? filter, int min = 1, int max = 1, RecipeZone zones = RecipeZone.HandField) =>
        new() { kind = filter is null ? SlotKind.AnyMonster : SlotKind.Filter, filter = filter, min = min, max = max, allowedZones = zones };

    public static RecipeSlot[] Synchro(Predicate<RecipeCardData>? tuner, Predicate<RecipeCardData>? others, int min, int max) =>
        [Filter(tuner, 1, 1, RecipeZone.Field) with { kind = SlotKind.Tuner }, Filter(others, min, max, RecipeZone.Field) with { kind = SlotKind.NonTuner }];

    public static RecipeSlot[] Ritual(RecipeSlot monster, bool exact) =>
    [
        monster with { allowedZones = RecipeZone.Hand },
        new() { kind = SlotKind.LevelSum, levelSumExact = exact, max = 12, legend = exact ? "Tributes (Levels =)" : "Tributes (Levels >=)" },
    ];
}
