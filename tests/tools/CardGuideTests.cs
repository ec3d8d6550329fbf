using System.Text.RegularExpressions;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Server;
using Corvane3.Tools.Lab;
using Kestrel.Characters;
using Microsoft.Data.Sqlite;

namespace Corvane3.Tests.Tools;

/// <summary>Does what the guide for makers of cards says, with the examples that stand in it.</summary>
[TestClass(DisableParallelization = true)] // its cases share one data folder
public sealed partial class CardGuideTests(ShippedContent content) : IClassFixture<ShippedContent>
{
    private const string Folder = "Make Your Own Cards";

    [Theory]
    [InlineData("", "Chalkling")]
    [InlineData(".zh-CN", "粉笔小子")]
    public async Task The_examples_of_the_guide_work_as_they_stand(string language, string series)
    {
        var data = content.Data;
        using var visit = data.Enter();
        var examples = Example().Matches(File.ReadAllText(Path.Combine(Places.Content, "guide", $"{Folder}{language}.md")))
            .ToLookup(match => match.Groups["kind"].Value, match => match.Groups["text"].Value.Replace("\n" + match.Groups["indent"].Value, "\n"));

        Directory.CreateDirectory(data.PathOf("Expansions/script"));
        File.Copy(data.PathOf($"{Folder}/Example Pack/example{language}.cdb"), data.PathOf("Expansions/mine.cdb"), overwrite: true);
        foreach (var script in Directory.GetFiles(data.PathOf($"{Folder}/Example Pack/script")))
            File.Copy(script, data.PathOf($"Expansions/script/{Path.GetFileName(script)}"), overwrite: true);
        foreach (var rows in examples["sql"]) Run(data.PathOf("Expansions/mine.cdb"), rows);
        var scripts = examples["lua"].ToList();
        for (var i = 0; i < 4; i++) File.WriteAllText(data.PathOf($"Expansions/script/c1300003{i}0.lua"), scripts[i]);
        var texts = examples[""].ToList();
        File.WriteAllText(data.PathOf("Expansions/mine.conf"), texts[0]);
        File.WriteAllText(data.PathOf("Expansions/club-lflist.conf"), texts[1]);
        Directory.CreateDirectory(data.PathOf("Data/Characters/chalk"));
        File.WriteAllText(data.PathOf("Data/Characters/chalk/character.json"), examples["json"].Single());
        Config.Set(GameOptions.Language, language == "" ? Language.English : Language.SimplifiedChinese);
        await data.GameData.LoadAsync();
        await CharacterRegistry.Init();

        Assert.Equal(series, CardsManager.GetCardRaw(130000300)!.strSetName);
        var pendulum = new Card { Type = (int)CardType.Pendulum, Desc = examples["text"].Single().TrimEnd() };
        Assert.All(pendulum.GetDescriptionSplit(false), text => Assert.Matches("^[^\r\n]+$", text));
        Assert.Contains(BanlistManager.Banlists, list => list.GetQuantity(130000200) == 1 && list.GetQuantity(12580477) == 0);
        var owner = CharacterRegistry.ById("chalk")!;
        Assert.Equal("Smart", owner.BrainFor(owner.decks.Single()!.path)!.executor);

        var pack = Assert.Single(new ExpansionCheck(data).Run(), report => report.File == "mine.cdb");
        Assert.Equal(6, pack.Cards);
        Assert.Empty(pack.Problems);

        var puzzle = scripts[4].Replace("(1, 2000,", "(1, 4300,").Replace("Debug.ReloadFieldEnd()", """
            Debug.AddCard(130000310, 0, 0, LOCATION_MZONE, 2, POS_FACEUP_DEFENSE)
            Debug.AddCard(130000300, 0, 0, LOCATION_MZONE, 1, POS_FACEUP_DEFENSE)
            Debug.AddCard(130000200, 0, 0, LOCATION_DECK, 0, POS_FACEDOWN_DEFENSE)
            Debug.AddCard(130000330, 0, 0, LOCATION_EXTRA, 0, POS_FACEDOWN_DEFENSE)
            Debug.ReloadFieldEnd()
            """);
        string dragon = NameOf(130000100), beetle = NameOf(130000300), pedlar = NameOf(130000310), wyvern = NameOf(130000330);
        Assert.All([beetle, pedlar, wyvern], name => Assert.StartsWith(series, name));
        string[] steps =
        [
            $"activate {pedlar}", "option 2", $"activate {beetle}", $"special summon {wyvern}",
            $"choose {pedlar}; {beetle}", $"summon {dragon}", "yes", $"attack with {dragon}", $"attack with {wyvern}",
        ];
        File.WriteAllText(data.PathOf("Puzzle/Chalk.lua"), $"{puzzle}\n{string.Join('\n', steps.Select(step => "-- > " + step))}");
        var told = new StringWriter();
        using var played = new Puzzle(data.PathOf("Puzzle/Chalk.lua"), data, told);
        Assert.True(played.Load() && played.PlaySolution(), told.ToString());
    }

    private static string NameOf(int code) => CardsManager.GetCardRaw(code)!.Name!;

    private static void Run(string database, string commands)
    {
        using var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = database, Pooling = false }.ToString());
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = commands;
        command.ExecuteNonQuery();
    }

    [GeneratedRegex(@"^(?<indent> *)```(?<kind>\w*)\n\k<indent>(?<text>.*?)^\k<indent>```", RegexOptions.Multiline | RegexOptions.Singleline)]
    private static partial Regex Example();
}
