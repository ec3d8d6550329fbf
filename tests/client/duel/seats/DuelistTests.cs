using Corvane3.Duel;
using Corvane3.Engine.Drawing;
using Kestrel.Characters;
using Kestrel.Duel;
using Kestrel.Replays;
using Kestrel.UI;
using SkiaSharp;

namespace Corvane3.Tests.Client;

public sealed class DuelistTests : IDisposable
{
    private readonly TestFolder folder = new();

    public DuelistTests()
    {
        folder.Write("Data/locales/en-US/translation.conf", "决斗者->Duelist\n");
        InterString.Initialize();
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("Dorrel", false, "Dorrel")]
    [InlineData("Duelist", false, "Hester of the Long Causeway")] // who has no name of their own
    [InlineData("Auton", false, "Hester of the Long Causeway")]
    [InlineData("Hester of the Long C", false, "Hester of the Long Causeway")] // rooms cut names off
    [InlineData("Hester of the Long Causeway 2", false, "Hester of the Long Causeway")]
    [InlineData("赫斯特", false, "Hester of the Long Causeway")] // recorded in another language
    [InlineData("决斗者", false, "Hester of the Long Causeway")]
    [InlineData("决斗者", true, "Duelist")]
    [InlineData("决斗者 2", true, "Duelist 2")]
    [InlineData("Duelist", true, "Duelist")]
    [InlineData("Bram", true, "Bram")]
    public void A_decks_owner_lends_a_name_only_to_who_has_none(string known, bool isPerson, string shown)
    {
        var owner = new Character { name = "Hester of the Long Causeway", translations = new() { ["zh-CN"] = new CharacterTranslation("赫斯特", null) } };
        var duelist = new Duelist(known) { Character = owner, IsPerson = isPerson };
        Assert.Equal(shown, duelist.Name);
    }

    [Fact]
    public void The_list_of_replays_says_a_teams_names_in_todays_language()
    {
        var info = new ReplayInfo { players = ["Cid", "决斗者"], partners = ["", "Ann"] };
        Assert.Equal("Duelist and Ann", ReplayRowItem.NameOf(info, 1));
    }

    [Theory]
    [InlineData(3, "Orrin and Orrin")]
    [InlineData(1, "Orrin and 奥林 2")] // a person's name is their own
    public void A_team_is_named_in_the_list_of_replays_as_on_the_table(int person, string shown)
    {
        folder.Write("Deck/Leaves.zdk", "#main");
        folder.Write("Data/Characters/orrin/character.json", """{ "name": "Orrin", "decks": ["Leaves"], "translations": { "zh-CN": { "name": "奥林" } } }""");
        CharacterRegistry.LoadFromDisk(CharacterRegistry.Root);
        var info = new ReplayInfo
        {
            tag = true, players = ["决斗者", "Cid"], partners = ["奥林 2", ""], ownerDeck = ["Leaves", null], people = new HashSet<int> { person },
        };
        Assert.Equal(shown, ReplayRowItem.NameOf(info, 0));
    }

    [Fact]
    public void A_replay_knows_the_AIs_of_a_team_by_their_names()
    {
        using var duel = new TestDuel(UI.KelCore.Condition.Replay);
        var (character, owner) = (CharacterRegistry.All().First(), CharacterRegistry.All().Last(other => other.decks.Count > 0));
        DuelSeats.DeclareSeatDeck(3, owner.decks[0].path);
        var setup = duel.Core.Setup;
        (setup.isTag, setup.name_0, setup.name_0_tag, setup.name_1, setup.name_1_tag) = (true, "Ann", "Ben", "Cid", character.DisplayName + " 2");
        duel.Start();
        var cast = duel.Session.Cast;
        Assert.Equal((null, character.id), (cast.CharacterAt(1, 0)?.id, cast.CharacterAt(1, 1)?.id));
        Assert.NotNull(cast.Active(0).GuestFace);
    }

    [Fact]
    public void A_replay_gives_people_the_character_that_spoke_for_them()
    {
        using var duel = new TestDuel(UI.KelCore.Condition.Replay);
        var character = CharacterRegistry.All().First();
        duel.Core.Setup.RecordedLooks[1] = new Net.OnlineAppearanceData { DeckName = "Frogs", CharacterId = character.id };
        duel.Start();
        Assert.Equal(character.id, duel.Session.Cast.CharacterAt(1, 0)?.id);
    }

    [Theory]
    [InlineData(100, 240)]
    [InlineData(240, 100)]
    public async Task A_portrait_of_any_shape_is_cut_to_the_head(int width, int height)
    {
        using var game = new TestGame();
        using var portrait = Texture.Paint("", width, height, canvas =>
        {
            canvas.Clear(SKColors.Blue);
            using var head = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect((width - 100) / 2, 0, 100, 110, head);
        }).Pixels.Encode(SKEncodedImageFormat.Png, 100);
        game.Folder.Write("Data/Characters/orrin/character.json", """{ "portrait": "orrin.png" }""");
        File.WriteAllBytes(game.Folder.PathOf("Data/Characters/orrin/orrin.png"), portrait.ToArray());
        CharacterRegistry.LoadFromDisk(CharacterRegistry.Root);
        var duelist = new Duelist("") { Character = CharacterRegistry.ById("orrin") };

        var loading = duelist.LoadPortraitAsync();
        WaitUntil(() => loading.IsCompleted, () => game.Loop.Step());
        await loading;

        var head = duelist.Portrait!.Texture;
        Assert.Equal((100, 100), (head.Width, head.Height));
        Assert.All([(0, 0), (99, 99)], corner => Assert.Equal(SKColors.Red, head.Pixels.GetPixel(corner.Item1, corner.Item2)));
    }

    [Theory]
    [InlineData("avatar icon frame portrait", "avatar", "frame")]
    [InlineData("avatar portrait", "avatar", "plain")]
    [InlineData("icon portrait", "icon", "plain")]
    [InlineData("frame portrait", "portrait", "frame")]
    [InlineData("portrait", "portrait", null)]
    [InlineData("", "plain", "plain")]
    public void An_account_goes_before_a_choice_and_a_choice_before_the_decks_owner(string known, string picture, string? frame)
    {
        var duelist = new Duelist("Ann")
        {
            Avatar = Picture("avatar"), Icon = Picture("icon"), Portrait = Picture("portrait"),
            Frame = known.Contains("frame") ? new Material("", "frame") : null,
            Plain = (new Sprite(Texture.Paint("plain", 1, 1, _ => { })), new Material("", "plain")),
        };
        Assert.Equal((picture, frame), (duelist.Face.Picture?.Texture.Name, duelist.Face.Frame?.Name));

        Sprite? Picture(string name) => known.Split(' ').Contains(name) ? new Sprite(Texture.Paint(name, 1, 1, _ => { })) : null;
    }
}
