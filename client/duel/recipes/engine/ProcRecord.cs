namespace Kestrel.Duel.Recipe;

/// <summary>A recorded call of a summon procedure, or a card's table. Argument 0 is the card.</summary>
internal sealed class ProcRecord(Dictionary<object, object?> values, RecipeCardData owner, Func<string, Predicate<RecipeCardData>> filterOf)
{
    private static readonly Dictionary<string, (RecipeKind Kind, Func<ProcRecord, RecipeSlot?[]> Slots)> Procedures = new()
    {
        ["AddFusionProcCode2"] = Fusion(r => [r.Named(1), r.Named(2)]),
        ["AddFusionProcCode3"] = Fusion(r => [r.Named(1), r.Named(2), r.Named(3)]),
        ["AddFusionProcCode4"] = Fusion(r => [r.Named(1), r.Named(2), r.Named(3), r.Named(4)]),
        ["AddFusionProcCodeRep"] = Fusion(r => [Slots.Named(r.Int(1, 0), r.Int(2, 1), r.Int(2, 1))]),
        ["AddFusionProcCodeRep2"] = Fusion(r => [Slots.Named(r.Int(1, 0), r.Int(2, 1), r.Int(3, r.Int(2, 1)))]),
        ["AddFusionProcCodeFun"] = Fusion(r => [r.Named(1), r.Exactly(2, 1)]),
        ["AddFusionProcCodeFunRep"] = Fusion(r => [r.Named(1), r.Range(2, 1)]),
        ["AddFusionProcCode2FunRep"] = Fusion(r => [r.Named(1), r.Named(2), r.Range(3, 1)]),
        ["AddFusionProcFun2"] = Fusion(r => [Slots.Filter(r.Fn(1)), Slots.Filter(r.Fn(2))]),
        ["AddFusionProcFunRep"] = Fusion(r => [r.Exactly(1, 2)]),
        ["AddFusionProcFunRep2"] = Fusion(r => [r.Range(1, 2)]),
        ["AddFusionProcFunFun"] = Fusion(r => [Slots.Filter(r.Fn(1)), r.Exactly(2, 1)]),
        ["AddFusionProcFunFunRep"] = Fusion(r => [Slots.Filter(r.Fn(1)), r.Range(2, 1)]),
        ["AddFusionProcMix"] = Fusion(r => [.. r.MixFrom(3)]),
        ["AddFusionProcMixRep"] = Fusion(r => [r.Mix(3, r.Int(4, 1), r.Int(5, r.Int(4, 1))), .. r.MixFrom(6)]),
        ["AddContactFusionProcedure"] = (RecipeKind.Contact, r => [Slots.Filter(r.Fn(1), 1, 5, RecipeZone.Field)]),
        ["AddFusionEffectProc"] = (RecipeKind.Special, r => [Slots.Filter(r.Fn(3), 1, 5, RecipeZone.HandFieldGrave)]),
        ["AddFusionEffectProcUltimate"] = (RecipeKind.Special, _ => [Slots.Filter(null, 1, 5, RecipeZone.HandFieldGrave)]),
        ["AddXyzProcedure"] = (RecipeKind.Xyz, r => [OnField(r.Fn(1), r.Int(3, 2), r.Int(6, 0)) with { requiredLevel = r.Int(2, 0) }]),
        ["AddXyzProcedureLevelFree"] = (RecipeKind.Xyz, r => [OnField(r.Fn(1), r.Int(3, 2), r.Int(4, 0))]),
        ["AddSynchroProcedure"] = (RecipeKind.Synchro, r => Slots.Synchro(r.Fn(1), r.Fn(2), r.Int(3, 1), Math.Max(r.Int(3, 1), r.MostNonTuners))),
        ["AddSynchroProcedure2"] = (RecipeKind.Synchro, r => Slots.Synchro(r.Fn(1), r.Fn(2), 1, 1)),
        ["AddSynchroMixProcedure"] = (RecipeKind.Synchro, r => [r.IfGiven(1), r.IfGiven(2), r.IfGiven(3), OnField(r.Fn(4), r.Int(5, 1), r.Int(6, 0))]),
        ["AddLinkProcedure"] = (RecipeKind.Link, r => r.LinkMaterial()),
        ["AddRitualProcGreater"] = Ritual(codes: 0, exact: false),
        ["AddRitualProcGreater2"] = Ritual(codes: 0, exact: false),
        ["AddRitualProcEqual"] = Ritual(codes: 0, exact: true),
        ["AddRitualProcEqual2"] = Ritual(codes: 0, exact: true),
        ["AddRitualProcGreaterCode"] = Ritual(codes: 1, exact: false),
        ["AddRitualProcGreater2Code"] = Ritual(codes: 1, exact: false),
        ["AddRitualProcEqualCode"] = Ritual(codes: 1, exact: true),
        ["AddRitualProcEqual2Code"] = Ritual(codes: 1, exact: true),
        ["AddRitualProcGreater2Code2"] = Ritual(codes: 2, exact: false),
        ["AddRitualProcEqual2Code2"] = Ritual(codes: 2, exact: true),
        ["AddRitualProcUltimate"] = (RecipeKind.Ritual, r => Slots.Ritual(Slots.Filter(r.Fn(1)), exact: r.Get(3) is false)),
    };

    public static IEnumerable<string> RecordedProcedures => Procedures.Keys;

    private int MostNonTuners => Math.Min(Math.Max(1, owner.Level - 1), Int(4, int.MaxValue));

    private int Rating => owner.Link >= 1 ? owner.Link : Int(2, 2);

    /// <summary>Null where a later call may still say something.</summary>
    public Recipe? Interpret()
    {
        var name = (string)values["name"]!;
        var recipe = RecipeOf(Procedures[name].Kind, Procedures[name].Slots(this));
        return recipe.HasRecipe || !name.Contains("Mix", StringComparison.Ordinal) ? recipe : null;
    }

    /// <summary>Reads the material from fields of the card's table, where older scripts name it.</summary>
    public Recipe? InterpretTableConventions()
    {
        var codes = (Get("material") as Dictionary<object, object?> ?? []).Select(pair => pair.Value is true ? pair.Key : pair.Value).Select(Whole);
        if (RecipeOf(RecipeKind.Fusion, codes.Select(code => Slots.Named(code ?? 0))) is { HasRecipe: true } listed) return Guessed(listed, "material");
        if (Fn("tuner_filter") is { } tuner)
            return Guessed(RecipeOf(RecipeKind.Synchro, Slots.Synchro(tuner, Fn("nontuner_filter"), Int("minntct", 1), Int("maxntct", 99))), "tuner_filter");
        return owner.Is(CardType.Fusion) && Fn("filter1") is { } first && Fn("filter2") is { } second
            ? Guessed(RecipeOf(RecipeKind.Fusion, [Slots.Filter(first), Slots.Filter(second)]), "filter1/filter2")
            : null;

        static Recipe Guessed(Recipe recipe, string field) => recipe with { exact = false, note = $"{field} table convention" };
    }

    private static (RecipeKind, Func<ProcRecord, RecipeSlot?[]>) Fusion(Func<ProcRecord, RecipeSlot?[]> slots) => (RecipeKind.Fusion, slots);

    private static (RecipeKind, Func<ProcRecord, RecipeSlot?[]>) Ritual(int codes, bool exact) => (RecipeKind.Ritual, r =>
        Slots.Ritual(codes == 0 ? Slots.Filter(r.Fn(1)) : Slots.OneOf([.. Enumerable.Range(1, codes).Select(k => r.Int(k, 0))], null, 1, 1), exact));

    private static RecipeSlot OnField(Predicate<RecipeCardData>? filter, int min, int max) => Slots.Filter(filter, min, Math.Max(min, max), RecipeZone.Field);

    private static int? Whole(object? value) => value switch { long number => (int)number, double number => (int)number, _ => null };

    private Recipe RecipeOf(RecipeKind kind, IEnumerable<RecipeSlot?> slots) => new(owner.Id, kind, [.. slots.OfType<RecipeSlot>()], "lua");

    private object? Get(object key) => values.GetValueOrDefault(key is int position ? (long)position : key);

    private int Int(object key, int otherwise) => Whole(Get(key)) ?? otherwise;

    private Predicate<RecipeCardData>? Fn(object key) => Get(key) is string filter ? filterOf(filter) : null;

    private RecipeSlot? Named(int k) => Slots.Named(Int(k, 0));

    private RecipeSlot? IfGiven(int k) => Fn(k) is { } filter ? OnField(filter, 1, 1) : null;

    /// <summary>One monster may have to meet a filter of its own.</summary>
    private RecipeSlot?[] LinkMaterial()
    {
        var (least, most) = (Int(2, 2), Int(3, Rating));
        return IfGiven(4) is { } included ? [included, OnField(Fn(1), least - 1, most - 1)] : [OnField(Fn(1), least, most)];
    }

    /// <summary>A filter, followed by its count.</summary>
    private RecipeSlot Exactly(int k, int usual) => Slots.Filter(Fn(k), Int(k + 1, usual), Int(k + 1, usual));

    /// <summary>A filter, followed by the least and the most.</summary>
    private RecipeSlot Range(int k, int usual) => Exactly(k, usual) with { max = Int(k + 2, Int(k + 1, usual)) };

    private IEnumerable<RecipeSlot?> MixFrom(int first) => Enumerable.Range(first, Math.Max(0, Int("count", 0) - first)).Select(k => Mix(k, 1, 1));

    /// <summary>A code, a filter, or a table of alternatives of both kinds.</summary>
    private RecipeSlot? Mix(int k, int min, int max)
    {
        if (Whole(Get(k)) is { } code) return Slots.Named(code, min, max);
        if (Get(k) is not Dictionary<object, object?> { Count: > 0 } choices) return Slots.Filter(Fn(k), min, max);
        int[] codes = [.. choices.Values.Select(Whole).OfType<int>()];
        var filters = choices.Values.OfType<string>().Select(filterOf).ToList();
        if (filters.Count > 0) return Slots.OneOf(codes, card => filters.Exists(filter => filter(card)), min, max);
        return codes.Length > 0 ? Slots.OneOf(codes, null, min, max) : Slots.Filter(null, min, max);
    }
}
