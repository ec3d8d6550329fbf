using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.IO;
using Corvane3.Loop;
using Corvane3.Tools.Content;
using Kestrel.Characters;
using Category = Kestrel.Characters.VoiceController.Category;

namespace Corvane3.Tests.Tools;

public sealed class ContentTests : IDisposable
{
    private const string Strings = "!system 1100 Draw\n!setname 0x12 Bell\n!setname 0x1012 Bell Choir\n";
    private readonly TestFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public async Task What_is_written_is_what_the_game_reads()
    {
        folder.Write("content/packs.txt", "TST 3/7/2024 The first pack");
        folder.Write("content/cards/a.txt", """
            [200] Ringer | 鸣钟者
            Effect Pendulum Tuner, Light, Beast-Warrior, Level 4, Scale 1/8, ?/900
            sets: Bell Choir, Bell
            does: Draw
            pack: TST-001 Rare
            hint: Ring? | 敲钟？
            scale en: Rings once.
            scale zh: 敲一次。
            en: Rings
                twice.
                ● Loudly.
            zh: 敲
                两次。

            [201] = 200

            [300] Arrow | 箭
            Link, Dark, Machine, Link ↙→, 1200
            en: "Ringer" and "Bell" are known.
            zh: 无
            """);
        folder.Write("content/data/Deck/Try.deck", string.Join('\n', Enumerable.Repeat("3 Ringer", 14)) + "\n2 Arrow\nside\n1 Ringer\nshowcase: Arrow");
        folder.Write("content/expansions/more/cards/a.txt", "[300] Other | 别的\nSpell\nen: a\nzh: b");
        folder.Write("content/expansions/more/lflist.conf", "!From a pack");
        Assert.Empty(Build());

        using var visit = new DataFolder(folder.PathOf("out/data")).Enter();
        Config.Initialize();
        await ResourceManager.InitializeAsync();
        StringHelper.Initialize();
        BanlistManager.Initialize();
        Assert.True(CardsManager.Initialize());

        var card = CardsManager.GetCardRaw(201)!;
        Assert.Equal(("Ringer", 200, 4, 1, 8, -2, 900, 1L, "Ring?"),
            (card.Name, card.Alias, card.Level, card.LScale, card.RScale, card.Attack, card.Defense, card.Category, card.Str[0]));
        Assert.Equal((0x0012_1012L, "2024-03-07 The first pack"), (card.Setcode, CardsManager.GetCardRaw(200)!.packFullName));
        Assert.Equal(["Rings once.", "Rings twice.\r\n● Loudly."], card.GetDescriptionSplit(false));
        Assert.Equal("Other", CardsManager.GetCard(300)!.Name);
        Assert.Equal("From a pack", BanlistManager.Banlists[0].Name);
        var deck = new Deck("Deck/Try.zdk");
        Assert.Equal((42, 2, 1), (deck.Main.Count, deck.Extra.Count, deck.Side.Count));
        Assert.Equal([300, deck.Main[0], 0], deck.Pickup);

        Config.Set(GameOptions.Language, "zh-CN");
        Assert.True(CardsManager.Initialize());
        Assert.Equal(["敲一次。", "敲两次。"], CardsManager.GetCardRaw(200)!.GetDescriptionSplit(false));
    }

    [Theory]
    [InlineData("[200] Name only\nSpell", "1: a card begins")]
    [InlineData("[200] A | 甲\nEffect, Light, Level 4, 1/1\nen: a\nzh: b", "2: the race is missing")]
    [InlineData("[200] A | 甲\nEffect, Light, Beast, Level 4, Scale 3, 1/1\nen: a\nzh: b", "2: pendulum monsters")]
    [InlineData("[200] A | 甲\nSpel\nen: a\nzh: b", "2: \"Spel\" is no kind")]
    [InlineData("[200] A | 甲\nSpell\nsets: Bel\nen: a\nzh: b", "3: strings.conf has no set \"Bel\"")]
    [InlineData("# why\n[200] A | 甲\nSpell\nen: a \"Bell\" and a \"Bll\"\nzh: b", "2: \"Bll\" in the text")]
    [InlineData("[200] A | 甲\nSpell\nen: a\nzh: 「甲」和「乙」", "1: \"乙\" in the text")]
    [InlineData("[200] A | 甲\nSpell\nen: a", "1: the text is missing")]
    [InlineData("[200] A | 甲\nSpell\nen: a\nzh: b\n\n[200] B | 乙\nTrap\nen: \"B\"\nzh: b", "6: the code 200 is taken by \"A\"")]
    [InlineData("[200] A | 甲\nSpell\nen: a\nzh: b\n\n[209] B | 乙\nTrap\nen: a\nzh: b", "6: the code lies too near \"A\"")]
    [InlineData("[200] A | 甲\nSpell\npack: TST-001 Rare\nen: a\nzh: b\n\n[300] B | 乙\nTrap\npack: TST-001 Rare\nen: a\nzh: b", "9: the number TST-001 is")]
    [InlineData("[200] A | 甲\nSpell\nedition: 5\nen: a\nzh: b\n\n[300] B | 乙\nTrap\nedition: 5\nen: a\nzh: b", "7: the edition's id 5 is taken")]
    [InlineData("[99999999999] A | 甲\nSpell\nen: a\nzh: b", "1: a card begins")]
    [InlineData("[134217728] A | 甲\nSpell\nen: a\nzh: b", "1: codes lie between")]
    public void A_mistake_is_named_with_its_line(string text, string start)
    {
        folder.Write("content/packs.txt", "TST 3/7/2024 The first pack");
        folder.Write("content/cards/a.txt", text);
        var problem = Assert.Single(Build());
        Assert.StartsWith(start, $"{problem.Line}: {problem.Message}");
        Assert.False(File.Exists(folder.PathOf("out/data.zip")));
    }

    [Theory]
    [InlineData("deck: Mine = AI_Nothing", "7: there is no deck \"AI_Nothing\"")]
    [InlineData("deck: Nowhere", "7: there is no deck \"Nowhere\"")]
    [InlineData("deck: What? = AI_Test", "7: \"Opponents/What?\" cannot name a file")]
    [InlineData("", "1: a character owns at least one deck")]
    public void A_mistake_in_a_character_is_named_with_its_line(string line, string start)
    {
        folder.Write("content/characters/ann.txt", $"Ann | 安\nen: a\nzh: b\nlook: bun\nhouse: 3\ndifficulty: easy 500\n{line}");
        var problem = Assert.Single(Build());
        Assert.StartsWith(start, $"{problem.Line}: {problem.Message}");
    }

    [Fact]
    public void A_mistake_in_a_deck_or_the_shared_brain_is_named_with_its_file()
    {
        folder.Write("content/cards/a.txt", "[200] Ringer | 鸣钟者\nSpell\nen: a\nzh: b");
        folder.Write("content/data/Deck/Try.deck", string.Join('\n', Enumerable.Repeat("3 Ringer", 14)) + "\n: 3");
        folder.Write("content/data/Data/Auton/Decks/AI_Test.deck", string.Join('\n', Enumerable.Repeat("3 Ringer", 14)));
        folder.Write("content/characters/ann.txt", "Ann | 安\nen: a\nzh: b\nlook: bun\nhouse: 3\ndifficulty: easy 500\ndeck: Mine = AI_Test");
        folder.Write("content/brain.json", "{\n\"positions\": }");
        Assert.Equal(["data/Deck/Try.deck:15", "brain.json:2"], Build().Select(problem => $"{problem.File}:{problem.Line}"));
    }

    [Fact]
    public void What_an_editor_leaves_beside_a_file_is_not_built()
    {
        folder.Write("content/characters/.ann.txt.swp", "b0VIM");
        folder.Write("content/data/Data/notes.txt", "");
        folder.Write("content/data/Data/notes.txt~", "");
        Assert.Empty(Build());
        Assert.Equal(["notes.txt"], Directory.GetFiles(folder.PathOf("out/data/Data"), "*notes*").Select(Path.GetFileName));
    }

    [Fact]
    public void A_line_names_a_card_only_where_a_bubble_fills_it_in()
    {
        folder.Write("content/voices/common.txt", "play: {0}! | {0}！\nsummon: Up, {0}. | {0}，起来。");
        var problem = Assert.Single(Build());
        Assert.StartsWith("2: only these events can name a card", $"{problem.Line}: {problem.Message}");
    }

    [Theory]
    [InlineData("greet bob: Hello. | 你好。", "there is no character \"bob\"")]
    [InlineData("attack Bob: Go. | 上。", "there is no card \"Bob\"")]
    [InlineData("turn ann: Me. | 我。", "a mood is ahead or behind")]
    public void A_line_for_nobody_is_a_mistake(string line, string start)
    {
        folder.Write("content/voices/common.txt", line);
        Assert.StartsWith(start, Assert.Single(Build()).Message);
    }

    [Fact]
    public void A_line_about_the_card_or_to_the_opponent_wins_over_those_for_anybody()
    {
        folder.Write("content/cards/a.txt", """
            [200] Ringer | 鸣钟者
            Normal, Light, Beast, Level 4, 1/1
            en: a
            zh: b

            [300] Old Bell | 老钟
            Normal, Light, Beast, Level 4, 1/1
            en: a
            zh: b
            """);
        folder.Write("content/data/Deck/Try.deck", string.Join('\n', Enumerable.Repeat("3 Ringer", 14)));
        folder.Write("content/characters/ann.txt", "Ann | 安\nen: a\nzh: b\nlook: bun\nhouse: 3\nnumber: 0101\ndifficulty: easy 500\ndeck: Try");
        folder.Write("content/voices/ann.txt", """
            greet ann: You? | 你？
            greet: Hello. | 你好。
            summon Old Bell: Up, bell. | 起来，钟。
            attack Ringer: Ring them. | 敲他们。
            attack: Go! | 上！
            direct: Straight on. | 直走。
            """);
        Assert.Empty(Build());

        using var loop = FrameLoop.CreateManual();
        using var visit = new DataFolder(folder.PathOf("out/data")).Enter();
        var (ringer, bell) = (Cid2Zdk.GetCID(200), Cid2Zdk.GetCID(300));
        Assert.Equal("You? Hello.", $"{Said(0, 101, Category.BeforeDuel)} {Said(0, 102, Category.BeforeDuel)}");
        CorpusEvent[] attack = [Category.MainMonsterAttack, Category.Attack];
        Assert.Equal("Ring them. Up, bell. Go!", $"{Said(ringer, 0, attack)} {Said(bell, 0, attack)} {Said(0, 0, attack)}");
        Assert.Equal("Ring them. Straight on.", $"{Said(ringer, 0, Category.DirectAttack)} {Said(0, 0, Category.DirectAttack)}");

        var recorded = VoiceLineStore.Files.Table("0101");
        Assert.Equal("V0101_13_00_a00", recorded.GetVoiceByCard(Category.MainMonsterSummon, bell));
        Assert.Equal("V0101_01_00_a00", recorded.GetVoiceByDuelist(Category.BeforeDuel, 101));
        Assert.Equal("V0101_01_00_00", recorded.GetVoiceByDuelist(Category.BeforeDuel, 102));
        Assert.Equal("V0101_18_00_00", recorded.GetRandomVoice(Category.DirectAttack));

        static string? Said(int cid, int opponent, params CorpusEvent[] events) =>
            VoiceLineStore.Get(["SN0101"]).Pick(events, cid, 0, [opponent], new HashSet<string>(), 0, 0, new(1)).text;
    }

    private IReadOnlyList<ContentException> Build()
    {
        folder.Write("content/data/Data/locales/en-US/strings.conf", Strings);
        return new ContentBuilder(folder.PathOf("content"), folder.PathOf("out")).Build();
    }
}
