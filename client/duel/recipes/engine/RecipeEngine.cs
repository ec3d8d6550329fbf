using System.Collections.Concurrent;
using System.Diagnostics;
using System.Runtime.CompilerServices;
using Corvane3;
using Corvane3.Loop;

namespace Kestrel.Duel.Recipe;

/// <summary>Turns a card code into its recipe: from the overrides file, else by running its script, else by patterns in the script's text.</summary>
public sealed partial class RecipeEngine : IDisposable
{
    private static readonly ConditionalWeakTable<DataFolder, RecipeEngine> Engines = [];

    private readonly (int Loads, string Language) dataVersion = DataVersion;
    private readonly ConcurrentDictionary<int, (string? Script, Recipe Recipe)> cache = [];
    private readonly ConcurrentDictionary<int, bool> loggedErrors = [];
    private readonly Lazy<Dictionary<int, Recipe>> overrides = new(RecipeOverrides.Read);
    private readonly Lazy<RecipeLuaSandbox> sandbox = new(() => new RecipeLuaSandbox());

    /// <summary>The engine of the present data. A reload or another language brings a new one.</summary>
    public static RecipeEngine Current
    {
        get
        {
            lock (Engines)
            {
                if (Engines.TryGetValue(DataFolder.Current, out var engine) && engine.dataVersion == DataVersion) return engine;
                engine?.Dispose();
                Engines.AddOrUpdate(DataFolder.Current, engine = new RecipeEngine());
                return engine;
            }
        }
    }

    [Contract] public IReadOnlyList<string> MissingShimMethods => sandbox.IsValueCreated ? sandbox.Value.MissingShimMethods : [];

    [Contract] public IReadOnlyList<string> UnknownProcedures => sandbox.IsValueCreated ? sandbox.Value.UnknownProcedures : [];

    private static (int, string) DataVersion => (DataFolder.Current.GameData.Files.Loads, Language.GetConfig() + Language.GetCardConfig());

    /// <summary>May run scripts for up to a second: not for the main thread.</summary>
    public Recipe Get(int cardId)
    {
        if (cardId < 1) return Recipe.NoneFor(cardId, "invalid id");
        var script = RecipeDataSource.GetScript(cardId);
        if (cache.TryGetValue(cardId, out var entry) && entry.Script == script) return entry.Recipe;
        var recipe = Build(cardId, script);
        if (!recipe.transient) cache[cardId] = (script, recipe);
        else if (loggedErrors.TryAdd(cardId, true)) RecipeLog.Warn($"transient failure for {cardId} ({recipe.note}) — not cached, will retry");
        return recipe;
    }

    public Task<Recipe> GetAsync(int cardId) => cache.TryGetValue(cardId, out var entry) ? Task.FromResult(entry.Recipe) : Task.Run(() => Get(cardId));

    /// <summary>Builds the recipes on the thread pool.</summary>
    public void Warm(IEnumerable<int> cardIds)
    {
        var ids = cardIds.Where(id => id > 0).Distinct().ToList();
        if (ids.Count > 0) Task.Run(() => WarmNow(ids)).Forget();
    }

    /// <summary>Returns how many have a recipe.</summary>
    public int WarmNow(IReadOnlyCollection<int> cardIds)
    {
        var watch = Stopwatch.StartNew();
        var found = cardIds.Count(id => Get(id).HasRecipe);
        RecipeLog.Always($"warm {cardIds.Count} cards in {watch.ElapsedMilliseconds} ms ({found} with a recipe)");
        return found;
    }

    /// <summary>Releases the sandbox. The filters of its recipes accept nothing from now on.</summary>
    public void Dispose()
    {
        if (sandbox.IsValueCreated) sandbox.Value.Dispose();
    }

    private Recipe Build(int cardId, string? script)
    {
        if (overrides.Value.TryGetValue(cardId, out var written)) return written;
        var recipe = sandbox.Value.Build(cardId);
        if (!recipe.HasRecipe && RecipePatterns.Find(cardId, script ?? "") is { } found) recipe = found with { note = recipe.note };
        return RecipeLegend.Apply(recipe, script ?? "");
    }
}
