using System.Globalization;
using Corvane3.Rules;

namespace Kestrel.Duel.Recipe;

/// <summary>Learns a card's material by running its script, in which only the calls of summon procedures have an effect (see lua/).</summary>
internal sealed class RecipeLuaSandbox : IDisposable
{
    /// <summary>In instructions. They stand for half a second and a tenth of the processor's time, which counts as well.</summary>
    private const long BuildAllowance = 6_000_000, FilterAllowance = 1_200_000;

    /// <summary>What each card adds to the allowance of a recipe's filters, several times as much as they usually take for it.</summary>
    private const long AllowancePerCard = 5_000;

    private const int LongestNote = 220;

    /// <summary>The lock that keeps Lua from running on two threads.</summary>
    private readonly Lock vmLock = new();
    private readonly HashSet<string> missingInBuilds = [];
    private ScriptBox? box = new("kstr_recipe_prelude", Embedded("shim") + Embedded("prelude"));

    public RecipeLuaSandbox()
    {
        foreach (var name in ProcRecord.RecordedProcedures) Call(BuildAllowance, "record", name);
        if (RecipeDataSource.GetConstantLua() is not { } constants) RecipeLog.Warn("constant.lua not found — recorded constants will be nil");
        else Load("constant.lua", constants);
        if (RecipeDataSource.GetFamiliesLua() is { } families) Load("families.lua", families);
    }

    public IReadOnlyList<string> MissingShimMethods
    {
        get
        {
            lock (vmLock) return [.. missingInBuilds.Union(NamesSaid("missing"))];
        }
    }

    public IReadOnlyList<string> UnknownProcedures => NamesSaid("unknown");

    public Recipe Build(int cardId)
    {
        if (RecipeDataSource.GetCard(cardId) is not { } owner) return Recipe.NoneFor(cardId, "no card data", transient: true);
        if (RecipeDataSource.GetScript(cardId) is not { } script) return Recipe.NoneFor(cardId, "no script");
        object?[] command = ["build", RecipeDataSource.ResolveScriptId(cardId), Rewritten(script), .. FactsOf(owner)];
        lock (vmLock)
        {
            if (Attempt(() => Call(BuildAllowance, command), out var problem) is not Dictionary<object, object?> result)
            {
                Attempt(() => Call(BuildAllowance, "forget"), out _);
                return Recipe.NoneFor(cardId, problem ?? "no initial_effect", transient: problem is not null);
            }
            var missing = NamesIn(result["missing"]);
            missingInBuilds.UnionWith(missing);
            var recipe = Interpret(result, owner);
            return missing.Count == 0 ? recipe : recipe with { exact = false, missingMethods = missing };
        }
    }

    public void Dispose()
    {
        lock (vmLock)
        {
            box?.Dispose();
            box = null;
        }
    }

    private static string Embedded(string name)
    {
        using var text = new StreamReader(typeof(RecipeLuaSandbox).Assembly.GetManifestResourceStream($"recipes/{name}")!);
        return text.ReadToEnd();
    }

    /// <summary>Where the rewriter refuses, the text runs as it is: this Lua knows the operators.</summary>
    private static string Rewritten(string script) => LuaCompat.TryRewrite(script, out var result, out _) ? result : script;

    private static object?[] FactsOf(RecipeCardData card) =>
        [card.Id, card.Alias, card.Setcode, card.Type, card.Attack, card.Defense, card.RawLevel, card.Race, card.Attribute];

    private static List<string> NamesIn(object? set) => [.. (set as Dictionary<object, object?> ?? []).Keys.OfType<string>().Order(StringComparer.Ordinal)];

    private static object? Attempt(Func<object?> run, out string? problem)
    {
        try
        {
            problem = null;
            return run();
        }
        catch (Exception failure) when (failure is InvalidDataException or TimeoutException)
        {
            problem = failure.Message.Length == 0 ? "lua error" : failure.Message[..Math.Min(failure.Message.Length, LongestNote)].ReplaceLineEndings(" ");
            return null;
        }
    }

    /// <summary>None when a stranger's script has brought thousands.</summary>
    private List<string> NamesSaid(string command) => NamesIn(Attempt(() => Call(BuildAllowance, command), out _));

    private void Load(string name, string script)
    {
        if (Attempt(() => Call(BuildAllowance, "run", name, Rewritten(script)), out var problem) is null && problem is not null)
            RecipeLog.Warn($"{name} failed to load: {problem}");
    }

    /// <summary>The first procedure that says something decides.</summary>
    private Recipe Interpret(Dictionary<object, object?> result, RecipeCardData owner)
    {
        var left = FilterAllowance;
        var records = ((Dictionary<object, object?>)result["records"]!).OrderBy(pair => pair.Key).Select(pair => RecordOf(pair.Value)).ToList();
        var recipe = records.Count == 0
            ? RecordOf(result["conventions"]).InterpretTableConventions()
            : records.Select(record => record.Interpret()).FirstOrDefault(found => found is not null);
        if (recipe is { HasRecipe: true }) return recipe;
        return Recipe.NoneFor(owner.Id, records.Count == 0 ? "no summon procedure recorded" : "procedure recorded but produced no slots");

        ProcRecord RecordOf(object? values) => new((Dictionary<object, object?>)values!, owner, MakeFilter);

        // The main thread asks for each card that could be material, at each prompt: filters that take long together reject the next ones unasked.
        Predicate<RecipeCardData> MakeFilter(string number)
        {
            var filter = int.Parse(number, CultureInfo.InvariantCulture);
            return card =>
            {
                left = Math.Min(FilterAllowance, left + AllowancePerCard);
                return left > 0 && Attempt(() => Call(ref left, ["accepts", filter, .. FactsOf(card)]), out _) is true;
            };
        }
    }

    private object? Call(long allowance, params ReadOnlySpan<object?> command) => Call(ref allowance, command);

    private object? Call(ref long allowance, params ReadOnlySpan<object?> command)
    {
        lock (vmLock) return box?.Call(ref allowance, OtherScript, command);

        static object? OtherScript(object? id) => id is long code && RecipeDataSource.GetScript((int)code) is { } text ? Rewritten(text) : null;
    }
}
