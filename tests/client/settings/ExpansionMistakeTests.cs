using System.IO.Compression;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Window;
using Corvane3.UI;
using Microsoft.Data.Sqlite;

namespace Corvane3.Tests.Client;

public sealed class ExpansionMistakeTests : IDisposable
{
    private const int FirstCard = 130000000;
    private const int TooLargeCode = 1 << 27;

    private readonly StartedGame game = new();

    public ExpansionMistakeTests() => game.Start();

    private TestFolder Folder => game.Folder;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Each_mistake_in_a_pack_is_told_when_it_is_imported_and_on_the_page_of_the_expansions()
    {
        const string good =
            "local s = GetID()\nfunction s.initial_effect(c)\n  c:RegisterEffect(Effect.Trigger({event = EVENT_FLIPPED}, aux.Draws(1)))\nend";
        string?[] scripts =
        [
            good, good.Replace("(c)\n", "(c\n"), good.Replace("event =", "evnt ="), null, good.Replace("initial", "inital"),
            good.Replace("aux.Draws(1)", "{operation = aux.NegateAndDestroy()}"), good.Replace("c:Reg", "aux.AddTrapMonster(c, {}) c:Reg"), null, null,
        ];
        var cards = scripts.Select((_, i) => new Card { Id = FirstCard + 10 * i, Type = (int)TestCards.EffectMonster }).ToList();
        cards[0].Desc = new string('a', DatabaseFile.MaxTextLength + 1);
        cards[6].Type = (int)(CardType.Trap | CardType.Continuous);
        cards[^1].Alias = FirstCard; // needs no script of its own
        cards[^2].Type = (int)(CardType.Monster | CardType.Normal | CardType.Link);
        cards.Add(new Card { Id = TooLargeCode, Type = (int)CardType.Monster });
        cards.Add(new Card { Id = 7, Type = (int)CardType.Monster });
        cards.Add(new Card { Id = FirstCard + 90, Type = (int)TestCards.EffectMonster });
        WritePack("outside/mine.zip", cards, scripts);

        Run(PortHelper.ImportFiles, "outside/mine.zip");
        WaitUntil(() => game.Program.ui_.currentPopupB is not null, game.Step);
        var told = game.Program.ui_.currentPopupB!.args[1].Split('\n');
        Assert.Collection(told,
            line => Assert.Matches("^mine.zip: strings.conf.txt: .*“strings.conf”", line),
            line => Assert.Matches("^mine.zip: mine.cdb: Card 130000000: desc is cut after 3000 characters", line),
            line => Assert.Matches("^mine.zip: mine.cdb: .*codes end at 134217727", line),
            line => Assert.Matches("^mine.zip: mine.cdb: Card 7: codes begin at 101", line),
            line => Assert.Matches("^mine.zip: mine.cdb: Card 130000900 has a row in datas, but none in texts", line),
            line => Assert.Matches("^mine.zip: art/130000000.jpg.png: .*“130000000.jpg”", line),
            line => Assert.Matches(@"^mine.zip: script/c130000010.lua:3: '\)' expected", line),
            line => Assert.Matches("^mine.zip: script/c130000020.lua:3: .*no entry 'evnt'", line),
            line => Assert.Matches("^mine.zip: .*an effect, but there is no script/c130000030.lua", line),
            line => Assert.Matches("^mine.zip: .*c130000040.lua has no function s.initial_effect", line),
            line => Assert.Matches("^mine.zip: script/c130000050.lua:3: the operation has to be a function", line),
            line => Assert.Matches("^mine.zip: script/c130000060.lua:3: .*trap monster.* 256", line),
            line => Assert.Matches("^mine.zip: .*a summon of its own, but there is no script/c130000070.lua", line),
            line => Assert.Matches("^mine.zip: script/c130000090.lua.txt: .*“c130000090.lua”", line),
            line => Assert.Contains("imported", line));

        game.Program.ui_.currentPopupB.Hide();
        game.Program.ShowSubServant(game.Program.setting);
        WaitUntil(() => game.Program.setting.GetUI<SettingServantUI>() is not null, game.Step);
        var page = game.Program.setting.GetUI<SettingServantUI>()!;
        page.ToggleExpansions.SetToggleOn();
        WaitUntil(() => page.Rows.Any(row => row.Setting.Key == "mine.zip"), game.Step);
        var row = page.Rows.Single(row => row.Setting.Key == "mine.zip");
        Assert.Equal("12 cards", row.GetModeText());
        Assert.True(row.Node.Order > page.Rows.Single(other => other.Setting.Key == "ClearExpansions").Node.Order);
        Assert.Matches("strings.conf", row.noteText!.Text);

        TestCards.Write(Folder, [new Card { Id = TooLargeCode, Type = (int)CardType.Monster }], "Expansions/newer.cdb");
        File.SetLastWriteTimeUtc(Folder.PathOf("Expansions/newer.cdb"), DateTime.UtcNow.AddMinutes(1));
        game.Run(async () => await game.Program.ChangeDataFilesAsync(() => { }));
        game.Run(ExpansionMistakes.WarnAsync);
        Assert.Matches(@"^newer.cdb: Card [0-9]+: codes end.* \(\+14\)$", game.Notices[^1]);
    }

    private void WritePack(string path, List<Card> cards, string?[] scripts)
    {
        TestCards.Write(Folder, cards, "pack/My Pack/mine.cdb");
        using (var connection = new SqliteConnection($"Data Source={Folder.PathOf("pack/My Pack/mine.cdb")};Pooling=False"))
        {
            connection.Open();
            TestCards.Run(connection, "INSERT INTO datas(id) VALUES(130000900)");
        }
        for (var i = 0; i < scripts.Length; i++)
            if (scripts[i] is { } script) Folder.Write($"pack/My Pack/script/c{cards[i].Id}.lua", script);
        Folder.Write("pack/My Pack/strings.conf.txt", "");
        Folder.Write("pack/My Pack/script/c130000090.lua.txt", "");
        Folder.Write("pack/My Pack/art/130000000.jpg.png", "");
        Folder.Write("pack/__MACOSX/My Pack/._mine.cdb", "no database");
        Directory.CreateDirectory(Folder.PathOf("outside"));
        ZipFile.CreateFromDirectory(Folder.PathOf("pack"), Folder.PathOf(path));
    }

    private void Run(Func<Task> command, string chosen)
    {
        ((HeadlessDesktop)game.Program.Desktop).Choices.Enqueue(Folder.PathOf(chosen));
        game.Run(command);
    }
}
