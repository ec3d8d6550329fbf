using System.Text.RegularExpressions;

namespace Kestrel.Duel.Recipe;

/// <summary>Finds the commonest procedures in the text of a script that gave no recipe when it ran.</summary>
internal static class RecipePatterns
{
    private const string Card = @"\s*\(\s*[^,]+", Filter = @",\s*(?:nil|[^,]+)\s*", Number = @",\s*(\d+)\s*";

    private static readonly (Regex Pattern, RecipeKind Kind, Func<int[], IEnumerable<RecipeSlot?>> Slots)[] Patterns =
    [
        (Of("AddFusionProcCode4", Number, Number, Number, Number), RecipeKind.Fusion, OneOfEach),
        (Of("AddFusionProcCode3", Number, Number, Number), RecipeKind.Fusion, OneOfEach),
        (Of("AddFusionProcCode2", Number, Number), RecipeKind.Fusion, OneOfEach),
        (Of("AddFusionProcCodeRep", Number, Number), RecipeKind.Fusion, n => [Slots.Named(n[0], Math.Max(1, n[1]), Math.Max(1, n[1]))]),
        (Of("AddXyzProcedure", Filter, Number, Number), RecipeKind.Xyz, n => [OnField(n[1], n[1]) with { requiredLevel = n[0] }]),
        (Of("AddLinkProcedure", Filter, Number, $"(?:{Number})?"), RecipeKind.Link, n => [OnField(n[0], n[1])]),
        (new Regex(@"AddSynchroProcedure2?\s*\("), RecipeKind.Synchro, _ => Slots.Synchro(null, null, 1, 99)),
    ];

    public static Recipe? Find(int cardId, string script)
    {
        foreach (var (pattern, kind, slotsOf) in Patterns)
        {
            if (pattern.Match(script) is not { Success: true } match) continue;
            int[] numbers = [.. match.Groups.Values.Skip(1).Select(group => int.TryParse(group.Value, out var number) ? number : 0)];
            var recipe = new Recipe(cardId, kind, [.. slotsOf(numbers).OfType<RecipeSlot>()], "regex") { exact = false };
            return recipe.HasRecipe ? recipe : null;
        }
        return null;
    }

    private static Regex Of(string procedure, params string[] arguments) => new(procedure + Card + string.Concat(arguments), RegexOptions.NonBacktracking);

    private static IEnumerable<RecipeSlot?> OneOfEach(int[] codes) => codes.Select(code => Slots.Named(code));

    private static RecipeSlot OnField(int min, int max) => Slots.Filter(null, Math.Max(1, min), Math.Max(Math.Max(1, min), max), RecipeZone.Field);
}
