using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Tests.Game;

/// <summary>What the client says about a card, and about the numbers of the rules engine.</summary>
public sealed class CardTextTests : IDisposable
{
    private const string English =
        "!system 102 Your\n!system 103 Their\n!system 0x3EA Monster Zone\n!system 1002 late\n!system 1003 Spell Zone\n!system 1008 Field Zone\n"
        + "!system 1009 Scales\n!system 1020 Warrior\n!system 1021 Mage\n!system 1051 Spell\n!system 1054 Normal\n!system 1055 Effect\n"
        + "!system 1057 Ritual\n!system 1062 Tuner\n"
        + "!system 1063 Synchro\n!system 1074 Pendulum\n!system 1075 Special\n!system 1081 Extra Zone\n!victory 15 By a card\n"
        + "!victory 0x10  Out   of cards\nno text\n!system 7\n!setname 0x12 Bell\tsecond\n!setname 0x1012 Choir\n!setname Ox13 Moor\n";

    private readonly TestFolder folder = new();

    public CardTextTests()
    {
        folder.Write("Data/locales/en-US/strings.conf", English);
        folder.Write("Data/locales/zh-CN/strings.conf", "!system 1020 战士\n!system 1054 通常\n");
        folder.Write("Data/locales/en-US/translation.conf", "【灵摆效果】->[ Pendulum Effect ]\n陷阱卡->TRAP CARD\n魔法卡->SPELL CARD");
        Config.Initialize();
        InterString.Initialize();
        StringHelper.Initialize();
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(0x21, "Effect")]
    [InlineData(0x3021, "Synchro/Tuner/Effect")]
    [InlineData(0x10000A1 | 0x40, "Ritual/Pendulum/Effect")]
    [InlineData(0x2000001, "Normal")]       // Latin languages don't name the special summon
    [InlineData(0x2000021, "Effect")]
    [InlineData(0, "Normal")]
    public void The_kind_of_a_monster_reads(int type, string words) => Assert.Equal(words, StringHelper.SecondType(type));

    [Theory]
    [InlineData(0x1, "Your Monster Zone 1")]
    [InlineData(0x200021, "Your Monster Zone 1, Extra Zone 6")]
    [InlineData(0x80002100L, "Your Spell Zone 1, Your Field Zone 6, Their Scales 8")]
    public void Zones_read(long mask, string words) => Assert.Equal(words, StringHelper.Zone(mask));

    [Fact]
    public void Who_only_watches_reads_whose_a_zone_is() =>
        Assert.Equal("Monster Zone 1 (Wren), Extra Zone 6, Spell Zone 1 (Pike)", StringHelper.Zone(0x1000021, near: "Wren", far: "Pike"));

    [Fact]
    public void Numbers_become_words()
    {
        TestCards.Load(folder, new Card { Id = 700, Str = ["", "Draw?"] });
        Assert.Equal(("Warrior/Mage", "???", "战士族"), (StringHelper.Race(3), StringHelper.Race(int.MinValue), StringHelper.Race(1, TextTables.Prerelease)));
        Assert.Equal(("Draw?", "???", ""), (StringHelper.Get(700 * 16 + 1), StringHelper.Get(700 * 16), StringHelper.GetEffectDescription(999)));
        Assert.Equal(("Out of cards", "By a card", "Monster Zone"),
            (StringHelper.GetWinReason(16), StringHelper.GetWinReason(40), StringHelper.GetUnsafe(1002)));
        Assert.Equal(("Scales", "???", "Monster Zone"),
            (StringHelper.FormatLocation(8, 6), StringHelper.FormatLocation(3, 0), StringHelper.FormatLocation(4, 0)));
        Assert.Equal(("Bell|Choir", 0x12), (StringHelper.GetSetName(0x1012_0012), StringHelper.GetSetNameCode("Bell")));
    }

    [Theory]
    [InlineData(Language.English, "Bell, Choir")]
    [InlineData(Language.SimplifiedChinese, "Bell、Choir")]
    public void The_names_of_sets_are_a_list_to_be_read(string language, string shown)
    {
        Language.SetConfig(language);
        Assert.Contains(shown, new Card { Id = 1, Setcode = 0x1012_0012 }.GetSetNameWithColor());
    }

    [Fact]
    public async Task Packs_add_texts_but_change_none()
    {
        folder.Write("Expansions/a.conf", "!system 1020 changed\n!setname 0x99 New");
        folder.Write("Expansions/my.LFLIST.conf", "!system 1098 not a text");
        File.WriteAllText(folder.PathOf("Expansions/wide.conf"), "!setname 0x98 Wide", System.Text.Encoding.Unicode);
        await IO.ResourceManager.InitializeAsync();
        StringHelper.Initialize();
        Assert.Equal(("Warrior", 0x99, ""), (StringHelper.GetUnsafe(1020), StringHelper.GetSetNameCode("New"), StringHelper.GetUnsafe(1098)));
        Assert.Equal(0x98, StringHelper.GetSetNameCode("Wide"));
    }

    [Theory]
    [InlineData("en-US", "scale|heading|up|down|---|[ Monster ]|left|right", "up|down", "left|right")]
    [InlineData("en-US", "scale|heading|---|[ Monster ]|left", "", "left")]
    [InlineData("zh-CN", "scale|up|【怪兽效果】|left", "up", "left")]
    [InlineData("zh-TW", "up|【怪獸效果】|left", "up", "left")]
    [InlineData("es-ES", "scale|heading|-n/a-|---|【Monstruo】|left", "", "left")]
    [InlineData("en-US", "a|b|left|right", "", "left|right")]
    [InlineData("zh-CN", "", "", "")]
    [InlineData("en-US", "←4 【灵摆】 4→|up|【怪兽效果】|left", "up", "left")]
    [InlineData("zh-CN", "scale|heading|up|---|[ Monster ]|left", "up", "left")]
    public void A_pendulum_text_falls_into_two_parts(string language, string text, string pendulum, string monster)
    {
        Config.Set(GameOptions.Language, language);
        var card = new Card { Id = 1, Type = (int)CardType.Pendulum, Desc = text.Replace("|", "\r\n") };
        Assert.Equal([pendulum, monster], card.GetDescriptionSplit(false).Select(part => part.Replace("\r\n", "|")));
    }

    [Theory]
    [InlineData("en-US", "AB/01-001|Maximum ATK 3500|does", "does", "3500", "AB/01-001")]
    [InlineData("en-US", "does|more", "does|more", "", "120000123")]
    [InlineData("zh-CN", "first|AB/01-001|极大攻击 = 4000|does", "does", "4000", "120000123")]
    [InlineData("zh-CN", "AB/01-001||does", "does", "", "AB/01-001")]
    public void The_speed_format_keeps_data_above_the_text(string language, string text, string body, string attack, string number)
    {
        Config.Set(GameOptions.Language, language);
        var card = new Card { Id = 120000123, Type = (int)(CardType.Monster | CardType.Maximum), Desc = text.Replace('|', '\n') };
        Assert.Equal((body, attack, number),
            (card.GetHastelDescriptionForDisplay().Replace("\r\n", "|"), card.GetMaximumAttackString(false), card.GetBlitzformPasswordForRender()));
    }

    [Fact]
    public void The_whole_text_names_sets_and_puts_the_monster_first()
    {
        var card = new Card { Id = 1, Setcode = 0x12, Type = (int)(CardType.Monster | CardType.Pendulum | CardType.Effect),
            Race = 1, Desc = "a\nb\nup\n---\n[ M ]\ndown" };
        Assert.Equal($"down\n{Card.PendulumSeparatorLine}\n[Pendulum Effect]\nup", card.GetDescription(false));
        Assert.Contains("Bell</color>\r\ndown", card.GetDescription(true));
        Assert.Equal(("[Warrior/Pendulum/Effect]  ", "[Warrior / Pendulum / Effect] "), (card.GetTypeForUI(), card.GetTypeForBlitzformRender()));

        var trap = new Card { Id = 2, Type = (int)(CardType.Trap | CardType.Counter) };
        Assert.Equal("[TRAP CARD<Sprite=5>]", trap.GetSpellTypeForKelRender());
        Assert.StartsWith("[Trap Card", StringHelper.GetType(trap, render: true, blitzform: true));
    }

    [Theory]
    [InlineData(-2, "?")]
    [InlineData(0, "0")]
    [InlineData(99999998, "99999998")]
    [InlineData(100000000, "99999999")]
    [InlineData(-1, "99999999")]
    public void Battle_values_are_shown(int value, string text) => Assert.Equal(text, Card.FormatBattleValue(value));
}
