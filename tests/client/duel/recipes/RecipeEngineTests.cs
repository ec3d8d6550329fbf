using Corvane3.Duel.ArcanSharp;
using Kestrel.Duel.Recipe;

namespace Corvane3.Tests.Client;

[TestClass(DisableParallelization = true)] // the tests replace files of one data folder
public sealed class RecipeEngineTests(ShippedData data) : IClassFixture<ShippedData>, IDisposable
{
    private const int Turnkey = 82633039, Signet = 210280;

    private readonly IDisposable visit = data.Enter();
    private readonly RecipeEngine engine = new();

    [Theory]
    [InlineData(Turnkey, RecipeKind.Xyz, "Lv4 x2")]
    [InlineData(Signet, RecipeKind.Synchro, "Tuner + non-Tuner x1+")]
    [InlineData(24269961, RecipeKind.Link, "Fiend x2")]
    [InlineData(200160, RecipeKind.Fusion, "Glasswright x2")]
    [InlineData(24915933, RecipeKind.Fusion, "Lv4 Spellcaster + LIGHT/DARK monster")]
    [InlineData(1906812, RecipeKind.Fusion, "Korvath, Who Comes Uninvited + monster")] // one that has come this turn
    public void The_script_tells_the_material(int code, RecipeKind kind, string legend) =>
        Assert.Equal((kind, legend), (engine.Get(code).kind, engine.Get(code).Legend()));

    [Fact]
    public void Every_extra_deck_monster_has_an_exact_recipe() =>
        Assert.Empty(CardsManager.GetAllCards().Where(card => card.IsExtraCard()).Select(card => engine.Get(card.Id))
            .Where(recipe => !recipe.HasRecipe || !recipe.exact).Select(recipe => $"{recipe} {recipe.note}"));

    [Theory]
    [InlineData(4, RecipeZone.Field, true)]
    [InlineData(3, RecipeZone.Field, false)]
    [InlineData(4, RecipeZone.Grave, false)]
    [InlineData(4, RecipeZone.Field, false, CardType.Token)]
    public void Xyz_material_needs_the_right_level_and_place_and_is_no_token(int level, RecipeZone zone, bool summonable, CardType type = default)
    {
        var (board, second) = (new BoardSnapshot(), MonsterOf(level));
        second.Type |= (int)type;
        board.Add(MonsterOf(4), RecipeZone.Field);
        board.Add(second, zone);
        Assert.Equal(summonable, RecipeEngine.Evaluate(engine.Get(Turnkey), board).summonableNow);
    }

    [Theory]
    [InlineData("while true do end")]
    [InlineData("local s = 'x' while true do s = s .. s end")]
    [InlineData("while true do pcall(function() while true do end end) end")]
    [InlineData("for _ in ipairs(Duel) do end")]
    [InlineData("this is no script")]
    [InlineData("function self_table.initial_effect(c) aux.AddFusionProcMix(c, true, true, table.unpack({}, 1, 250)) end")]
    [InlineData("for i = 1, 3000 do local _ = aux['AddProc' .. i] end")]
    public void A_hostile_script_ends_and_spoils_no_other_recipe(string script)
    {
        WithFile($"Expansions/script/c{Turnkey}.lua", script, () => Assert.False(engine.Get(Turnkey).HasRecipe));
        Assert.True(engine.Get(Signet).HasRecipe);
        Assert.DoesNotContain("AddFusionProcMix", engine.UnknownProcedures);
    }

    [Fact]
    public void Filters_that_take_long_are_asked_for_a_few_cards_until_they_are_quick_again()
    {
        const string Script = """
            local function slow(card)
              for _ = 1, card:IsAttack(0) and 1000000 or 0 do end
              return true
            end
            function self_table.initial_effect(card) aux.AddFusionProcMix(card, true, true, slow) end
            """;
        WithFile($"Expansions/script/c{Turnkey}.lua", Script, () =>
        {
            var filter = engine.Get(Turnkey).slots[0].filter!;
            Assert.InRange(Enumerable.Range(0, 1_000).Count(_ => filter(new RecipeCardData())), 1, 900);
            Assert.Contains(Enumerable.Range(0, 1_000), _ => filter(new RecipeCardData { Attack = 1 }));
        });
    }

    [Theory]
    [InlineData("""{"recipes":[{"cardId":82633039,"kind":"link","slots":[{"min":3,"legend":"three of any"}]}]}""", "three of any")]
    [InlineData("{ broken", "Lv4 x2")]
    public void A_readable_override_goes_before_the_script(string json, string legend) =>
        WithFile("Data/RecipeOverrides.json", json, () => Assert.Equal(legend, engine.Get(Turnkey).Legend()));

    public void Dispose()
    {
        engine.Dispose();
        visit.Dispose();
    }

    private static Card MonsterOf(int level) =>
        CardsManager.Get(CardsManager.GetAllCards().First(card => card.HasType(CardType.Normal) && card.Level == level).Id);

    private static void WithFile(string name, string text, Action check)
    {
        var path = DataFolder.Current.PathOf(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        try
        {
            DataFolder.Current.GameData.LoadAsync().GetAwaiter().GetResult();
            check();
        }
        finally
        {
            File.Delete(path);
            DataFolder.Current.GameData.LoadAsync().GetAwaiter().GetResult();
        }
    }
}
