using Corvane3.Duel;
using Corvane3.Engine.Drawing;
using Corvane3.Net;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Kestrel.Duel;

namespace Corvane3.Tests.Client;

public sealed class LooksInDuelTests
{
    [Theory]
    [InlineData(true, "Mat_003", "Grave_002", "1110004", 1070009, 1000002)]
    [InlineData(false, "Mat_005", "Grave_003", "1110006", 1070012, 1000006)]
    public void The_next_duel_has_what_was_chosen(bool overrides, string mat, string grave, string stand, int sleeve, int mate)
    {
        using var game = new StagedGame();
        var looks = new LooksScreens(game.Program, () => game.Wait(0.02));
        game.Folder.Write("Deck/Mine.zdk",
            "#main\n#extra\n!side\n#field\n1090005#\n#grave\n1100003#\n#stand\n1110006#\n#protector\n1070012#\n#mate\n1000006#\n");
        Config.SetConfigDeck("Mine", needCheck: false);
        looks.OpenAppearance(Appearance.Condition.Duel);
        (string Page, int Code)[] choices =
            [("Face", 1010008), ("Frame", 1030006), ("Protector", 1070009), ("Field", 1090003), ("Grave", 1100002), ("Stand", 1110004), ("Mate", 1000002)];
        foreach (var (page, code) in choices) looks.Choose(page, code);
        if (overrides) looks.View.Manager!.GetElement<SelectionToggle>("ToggleOverwrite")!.OnClick();
        game.Until(() => !looks.View.IsLoadingPictures);

        game.Begin();

        var side = game.Stage.Sides[0];
        Assert.Contains(mat, side.Mat.Node.Name, StringComparison.Ordinal);
        Assert.Contains(grave, side.Grave.Node.Name, StringComparison.Ordinal);
        Assert.Contains(stand, side.Stand!.Node.Name, StringComparison.Ordinal);
        Assert.Equal(($"sleeve {sleeve}", mate), (side.Sleeve!.GetTexture(Material.Picture)!.Name, side.Mate.Shown?.code ?? 0));
        var avatar = game.Program.kelcore.GetUI<KelCoreUI>()!.AvatarPlayer0;
        Assert.Equal(("ProfileIcon1010008", "ProfileFrameMat1030006"), (avatar.Texture!.Name, avatar.Material!.Name));
    }

    [Theory]
    [InlineData(KelCore.Condition.Duel, "1010001", "Avatar/")]
    [InlineData(KelCore.Condition.Duel, "1010008", "ProfileIcon1010008")]
    [InlineData(KelCore.Condition.Replay, "1010008", "ProfileIcon1010008")] // chosen when it was recorded
    public void A_starter_decks_owner_stands_in_until_a_face_is_chosen(KelCore.Condition condition, string face, string shown)
    {
        using var game = new StagedGame();
        game.Setup.condition = condition;
        if (condition == KelCore.Condition.Replay) game.Setup.RecordedLooks[0] = new OnlineAppearanceData { Face = int.Parse(face) };
        else Config.Set(SeatOptions.Item(DuelMode.Duel, "Face", "0"), face);
        DuelSeats.DeclareSeatDeck(0, "Good Boots");
        var reload = Appearance.Assets.ReloadAsync(DuelMode.Duel, Items.ItemType.Face, "0");
        game.Until(() => reload.IsCompleted && Appearance.loaded);
        game.Begin();
        game.Until(() => DuelCharacters.Portrait(0) is not null);
        game.Until(() => game.Program.kelcore.GetUI<KelCoreUI>()!.AvatarPlayer0.Texture!.Name.StartsWith(shown, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("Good Boots", false)]
    [InlineData("", true)] // alone against an AI
    public void People_with_the_same_deck_have_their_own_faces_in_a_replay(string announced, bool isSame)
    {
        using var game = new StagedGame();
        game.Setup.condition = KelCore.Condition.Replay;
        for (var seat = 0; seat < 2; seat++)
        {
            game.Setup.RecordedLooks[seat] = new OnlineAppearanceData { Face = 1010001, Frame = 1030001, DeckName = announced };
            DuelSeats.DeclareSeatDeck(seat, "Good Boots");
        }
        game.Begin();
        game.Until(() => DuelCharacters.Portrait(0) is not null && DuelCharacters.Portrait(1) is not null);
        var view = game.Program.kelcore.GetUI<KelCoreUI>()!;
        game.Until(() => view.AvatarPlayer1.Texture!.Name.StartsWith("Avatar/", StringComparison.Ordinal));
        Assert.Equal(isSame, view.AvatarPlayer0.Texture!.Name == view.AvatarPlayer1.Texture!.Name);

        game.Play(new Damage(1, 100));
        Assert.Equal(view.AvatarPlayer1.Sprite, view.DuelLog.Entries.OfType<LogEntry.LifeChange>().Last().Player.Face);
    }

    [Fact]
    public void A_record_does_not_give_the_players_own_face_to_an_AI_in_the_first_seat_of_the_team()
    {
        using var game = new StagedGame();
        game.Setup.isTag = true;
        game.Program.room.State.Apply(new Net.FromServer.TypeChange(1, IsHost: false));
        Config.Set(SeatOptions.Item(DuelMode.Duel, "Face", "0"), "1010008");
        Assert.Equal(1010001, SideCosmetics.Record(game.Setup, side: 0, announced: null).Face);
    }

    [Fact]
    public void The_result_shows_partners_who_have_not_played_as_they_look()
    {
        using var game = new StagedGame();
        (game.Setup.condition, game.Setup.isTag) = (KelCore.Condition.Replay, true);
        for (var seat = 0; seat < 4; seat++) game.Setup.RecordedLooks[seat] = new OnlineAppearanceData { Face = 1010005 + seat, Frame = 1030001 };
        game.Begin();
        game.Until(() => Shown(game.Session.Cast.Face(0, 1).Picture) == "ProfileIcon1010006");
        game.Play(new Win(0, (int)Rules.WinReason.Surrender));
        var result = game.Program.kelcore.GetUI<KelCoreUI>()!.Result;
        Assert.Equal(["ProfileIcon1010006", "ProfileIcon1010007"], result.Partners.Select(picture => Shown(picture.Sprite)));

        static string? Shown(Sprite? picture) => picture?.Texture.Name;
    }

    [Fact]
    public void A_replay_is_played_on_the_tables_of_the_duel()
    {
        using var game = new StagedGame();
        game.Setup.condition = KelCore.Condition.Replay;
        game.Setup.RecordedLooks[0] = new OnlineAppearanceData { Field = 1090003, Grave = 1100002, Stand = 1110004, Mate = 1000002 };
        game.Setup.RecordedLooks[1] = new OnlineAppearanceData { Field = 1090005, Grave = 1100003, Mate = 1000006 };
        Config.Set(SeatOptions.Item(DuelMode.Replay, "Mate", "1"), "1000004"); // what the player has chosen for replays goes first
        game.Begin();
        var sides = game.Stage.Sides;
        Assert.Equal((1000002, 1000004), (sides[0].Mate.Shown?.code, sides[1].Mate.Shown?.code));
        Assert.Contains("Mat_003", sides[0].Mat.Node.Name, StringComparison.Ordinal);
        Assert.Contains("Mat_005", sides[1].Mat.Node.Name, StringComparison.Ordinal);
        Assert.Equal((true, false), (sides[0].Stand is not null, sides[1].Stand is not null));
    }

    [Fact]
    public void The_opponent_of_a_puzzle_has_a_face_and_a_companion_by_name()
    {
        using var game = new StagedGame();
        game.Setup.inPuzzle = true;
        game.Setup.SetAiName("Quill");
        game.Begin();
        game.Until(() => DuelCharacters.Portrait(1) is not null);
        Assert.NotEqual(game.Stage.Sides[0].Mate.Shown?.code, game.Stage.Sides[1].Mate.Shown?.code);
    }

    [Theory]
    [InlineData(RoomOrigin.LocalHost)]
    [InlineData(RoomOrigin.Solo)] // under the house rules
    public void An_AI_with_a_deck_of_its_own_brings_that_decks_table(RoomOrigin origin)
    {
        using var game = new StagedGame();
        RoomServant.Origin = origin;
        Config.Set(GameOptions.SoloAIDeck, "Good Boots"); // that of the opponent on the page
        game.Setup.SetAiName("Barnaby Plinth");
        game.Begin();
        var (own, guest) = (game.Stage.Sides[0], game.Stage.Sides[1]);
        Assert.NotEqual(own.Mate.Shown?.code, guest.Mate.Shown?.code);
        Assert.NotEqual(own.Mat.Node.Name.Replace("near", "far", StringComparison.Ordinal), guest.Mat.Node.Name);
    }

    [Fact]
    public void Watched_AIs_play_on_their_tables_but_for_what_was_chosen_for_watching()
    {
        using var game = new StagedGame();
        game.Setup.condition = KelCore.Condition.Watch;
        game.Setup.SetAiName("Barnaby Plinth");
        Config.Set(SeatOptions.Item(DuelMode.Watch, "Mate", "1"), "1000004");
        game.Begin();
        var side = game.Stage.Sides[1];
        Assert.Equal(1000004, side.Mate.Shown?.code);
        Assert.DoesNotContain("Mat_001", side.Mat.Node.Name, StringComparison.Ordinal);
    }

    [Fact]
    public void A_character_chosen_over_a_duel_appears_at_once()
    {
        using var game = new StagedGame();
        var (program, looks) = (game.Program, new LooksScreens(game.Program, () => game.Wait(0.02)));
        Config.Set(ModeOptions.Voice.In(DuelMode.Duel), true);
        Config.Set(SeatOptions.Character(DuelMode.Duel, "1"), "0901");
        game.Begin();
        var avatar = program.kelcore.GetUI<KelCoreUI>()!.AvatarPlayer1;
        game.Until(() => avatar.Texture?.Name.Contains("candles", StringComparison.Ordinal) == true);
        program.ShowSubServant(program.character);
        looks.UntilShown(program.character);

        looks.Seat("1");
        Assert.Equal("Sexton Grey", looks.View.Tiles.Single(tile => tile.isOn).GetButtonText());
        looks.Tab("04");
        Assert.Equal("0901", Config.Get(SeatOptions.Character(DuelMode.Duel, "1")));
        looks.View.Tiles.Single(tile => tile.GetButtonText() == "Tamsin Sootfoot").OnClick();
        Assert.Equal("0402", Config.Get(SeatOptions.Character(DuelMode.Duel, "1")));
        game.Until(() => avatar.Texture?.Name.Contains("rust+umber+sly", StringComparison.Ordinal) == true);

        looks.Tab("00");
        looks.View.Tiles.Single(tile => tile.GetButtonText() == "Whoever plays").OnClick();
        Assert.Equal("", Config.Get(SeatOptions.Character(DuelMode.Duel, "1")));

        program.character.OnReturn();
        Assert.Equal((program.kelcore, program.setting), (program.currentServant, program.currentSubServant));
    }

    [Fact]
    public void Every_series_has_duelists_with_texts_and_expressions()
    {
        using var game = new StagedGame();
        var (assets, catalog) = (game.Program.Assets, CharacterSelector.characters);
        var series = Enumerable.Range(0, 10).Select(code => catalog.GetSeriesCharacters($"{code:00}")).ToList();
        Assert.All(series, Assert.NotEmpty);
        Assert.All(series.SelectMany(list => list), duelist =>
        {
            Assert.NotEqual("", catalog.GetProfile(duelist.id));
            Assert.All((string[])["", "_2", "_3_1", "_3_4", "_3_40"], suffix => Assert.True(assets.Has($"sn{duelist.id}{suffix}")));
        });
        Assert.False(assets.Has("sn0999"));
        Assert.NotEqual(assets.Catalog.Load<Texture>("sn0001_3_1")!.Pixels.Bytes, assets.Catalog.Load<Texture>("sn0001_3_3")!.Pixels.Bytes);
    }
}
