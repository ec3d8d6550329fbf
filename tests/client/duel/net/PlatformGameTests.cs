using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Drawing;
using Corvane3.Net;
using Corvane3.Server;
using Corvane3.StandIn;
using Corvane3.UI;
using Kestrel.Duel;
using Kestrel.Services;
using SkiaSharp;

namespace Corvane3.Tests.Client;

/// <summary>The whole game against the stand-in platform.</summary>
public sealed class PlatformGameTests : IDisposable
{
    private readonly StartedGame game = new();
    private readonly StandInPlatform platform = new(ArcanServer.CreateServer);
    private readonly List<IdleDuelist> duelists = [];

    public PlatformGameTests()
    {
        game.Folder.Write("Data/Services.json", platform.ServicesJson);
        game.Start();
        game.Run(() => Program.Quillnet.Login("Ann", "secret"));
    }

    private Program Program => game.Program;

    public void Dispose()
    {
        platform.Dispose();
        game.Dispose();
    }

    [Fact]
    public void Matched_players_duel_under_their_own_names_and_return_to_the_lobby()
    {
        LoggedErrors.Allow("avatar.png]: 404");
        Config.SetConfigDeck("Good Boots", needCheck: false); // a character's deck
        Program.Quillnet.Matching.Toggle(Quillnet.Casual);
        Match(Quillnet.Casual, "Ben");
        Until(() => Program.room.showing && RoomServant.players.Count(player => player is not null) == 2);
        Assert.Equal(["Ann", "Ben"], RoomServant.players.Take(2).Select(player => player!.name).Order());

        Assert.True(MultiplayerService.SetReady(true));
        Until(() => Program.room.State.AllReady || Program.room.HasBegun);
        Publish("Ann", 32);
        Publish("Ben", 64);
        if (RoomServant.IsHost) MultiplayerService.StartDuel();
        Until(() =>
        {
            if (Program.ui_.Holders.Top is UI.Popup.PopupYesOrNo { inTransition: false } firstTurn) firstTurn.OnDecide();
            return Program.kelcore.showing && KelCore.turns > 0;
        });
        Assert.NotNull(DuelCharacters.Cast(0));
        Assert.Equal(("Ann", "Ben"), (DuelCharacters.ActiveName(0), DuelCharacters.ActiveName(1)));
        var plates = Program.kelcore.GetUI<KelCoreUI>()!;
        Until(() => (plates.AvatarPlayer0.Texture?.Width, plates.AvatarPlayer1.Texture?.Width) == (32, 64)); // not the character's portrait

        duelists[0].Leave();
        Until(() => KelCore.duelResult == KelCore.DuelResult.Win && Program.room.duelEnded);
        Program.kelcore.OnExit();
        Until(Program.online.NeedResponseInput);
        Assert.False(TcpHelper.Connected);
    }

    [Fact]
    public void A_running_duel_is_listed_watched_and_taken_off_the_list()
    {
        LoggedErrors.Allow("avatar.png]: 404");
        var lobby = OpenLobby();
        Match(Quillnet.Ranked, "Ben", "Cat");
        Until(() => lobby.Node.GetInChildren<SelectionToggle_Watch>().Any());
        Assert.Single(lobby.Node.GetInChildren<SelectionToggle_Watch>()).OnSubmit();
        Until(() => Program.kelcore.showing && Program.IsInPlatformRoom);
        Assert.Equal(KelCore.Condition.Watch, Program.kelcore.Setup.condition);
        Assert.DoesNotContain("The room has no free seat, so you are watching.", game.Notices);

        var feed = new WatchFeed(Program.Quillnet.Addresses.athleticWatchUrl);
        feed.Open();
        Until(() => feed.Rooms.Count == 1);
        duelists[0].Leave();
        Until(() => feed.Rooms.Count == 0);
    }

    [Fact]
    public void The_open_page_signs_in_as_soon_as_the_platform_answers()
    {
        var intact = platform.Intercept;
        platform.Intercept = (_, _) => Task.FromResult(StandInReply.Cut);
        game.Run(Program.Quillnet.TokenIn);
        var lobby = OpenLobby();
        Assert.True(Program.Quillnet.IsWaiting);
        platform.Intercept = intact;
        Until(() => lobby.PageQuillnet.ButtonAMatch.IsActive);
        Until(() => lobby.PageQuillnet.UserProfile.Avatar is { Enabled: true, Material: not null }); // though the page was there before the frames
    }

    [Fact]
    public void A_watched_name_shows_question_marks_for_what_no_font_has() =>
        Assert.Equal("Wren? 沼地", SelectionToggle_Watch.GetSafeDisplayName("Wren\U0001F600 沼地", new Corvane3.Engine.Elements.Label()));

    [Fact]
    public void News_turn_over_one_at_a_time()
    {
        platform.Publish("/apps.json", """[{"id":"zephyro","news":{"en-US":[{"title":"Fog"},{"title":"Rain"},{"title":"Hail"}]}}]""");
        game.Run(Program.Quillnet.Files.InitializeAsync);
        Program.menu.ShowFace(ScreenFace.Classic);
        NewsManager? news = null;
        Until(() => (news = Program.menu.Node.GetInChildren<NewsManager>().SingleOrDefault()) is { showing: true });
        Assert.False(news!.newsPic.Enabled || news.newsPic2.Enabled); // without pictures, only titles
        game.Wait(news.idleSeconds * 1.5);
        Assert.Equal("2/3", news.textCount.Text);
        game.Step();
        Assert.Equal("2/3", news.textCount.Text);
    }

    [Fact]
    public void Avatars_of_one_file_name_stay_apart_and_are_fetched_once()
    {
        SignIn("Ben/?");
        Publish("Ann", 512);
        Publish("Ben/?", 64);
        foreach (var (name, size) in new[] { ("Ann", 256), ("Ben/?", 64), ("Ann", 256) })
            Assert.Equal((size, size), Avatar(name) is { } face ? (face.Width, face.Height) : default);
        Assert.Null(Avatar("Nobody"));
        Assert.Equal(2, platform.Requests.Count(request => request.EndsWith("avatar.png", StringComparison.Ordinal)));
        Assert.Equal(2, Directory.GetFiles(game.Folder.PathOf("Picture/QuillnetAvatars")).Length);

        Texture? Avatar(string name)
        {
            Texture? picture = null;
            game.Run(async () => picture = await Program.PlatformAvatars.GetAvatarAsync(name));
            return picture;
        }
    }

    [Fact]
    public void Avatars_of_any_number_come_a_few_at_a_time_and_leave_the_disk_free()
    {
        var (underWay, most) = (0, 0);
        platform.Intercept = async (_, work) =>
        {
            most = Math.Max(most, Interlocked.Increment(ref underWay));
            await Task.Delay(20);
            Interlocked.Decrement(ref underWay);
            return work();
        };
        Publish("Ann", 64);
        for (var file = 0; file < 600; file++) game.Folder.Write($"Picture/QuillnetAvatars/{file}.png", "");
        game.Run(() => Task.WhenAll(Enumerable.Range(0, 20).Select(user => Program.PlatformAvatars.GetAvatarAsync($"Nobody {user}"))));
        game.Run(() => Program.PlatformAvatars.GetAvatarAsync("Ann"));
        Assert.InRange(most, 1, 4);
        Assert.InRange(Directory.GetFiles(game.Folder.PathOf("Picture/QuillnetAvatars")).Length, 1, 500);
    }

    [Fact]
    public void An_avatar_that_is_known_waits_for_no_other()
    {
        Publish("Ann", 64);
        game.Run(() => Program.PlatformAvatars.GetAvatarAsync("Ann"));
        var late = new TaskCompletionSource();
        platform.Intercept = async (_, work) =>
        {
            await late.Task;
            return work();
        };
        var others = Enumerable.Range(0, 4).Select(user => Program.PlatformAvatars.GetAvatarAsync($"Nobody {user}")).ToArray();
        Assert.True(Program.PlatformAvatars.GetAvatarAsync("Ann").IsCompleted);
        late.SetResult();
        game.Run(() => Task.WhenAll(others));
    }

    [Fact]
    public void A_user_whose_avatar_never_comes_holds_up_no_others()
    {
        SignIn("Ben");
        Publish("Ann", 64);
        var late = new TaskCompletionSource();
        platform.Intercept = async (path, work) =>
        {
            if (path.EndsWith("avatar.png", StringComparison.Ordinal)) await late.Task;
            return work();
        };
        var asked = Enumerable.Range(0, 8).Select(_ => Program.PlatformAvatars.GetAvatarAsync("Ben")).ToArray();
        game.Run(() => Program.PlatformAvatars.GetAvatarAsync("Ann"));
        LoggedErrors.Expect("404 Not Found");
        late.SetResult();
        game.Run(() => Task.WhenAll(asked));
        Assert.Single(platform.Requests, request => request.EndsWith("2/avatar.png", StringComparison.Ordinal));
    }

    [Fact]
    public void A_new_deck_that_is_saved_twice_is_one_cloud_deck()
    {
        Config.Set(GameOptions.SyncDeck, true);
        DeckStore.CreateDeck("", "Fresh", "#main\n", overwrite: false);
        var draft = new DeckDraft(new Deck("Deck/Fresh.zdk"), "Fresh", DeckView.Condition.Editable);
        for (var save = 0; save < 2; save++)
        {
            Assert.True(draft.Save());
            game.Run(Program.Quillnet.Decks.WhenIdle);
        }
        Assert.Equal(["Fresh"], FreshDecks());
        Assert.False(Program.OnlineDecks!.IsPublic(draft.Key, draft.Deck.deckId));
    }

    [Fact]
    public void The_cloud_follows_what_is_done_in_the_deck_library()
    {
        Config.Set(GameOptions.SyncDeck, true);
        DeckStore.CreateDeck("", "Fresh", "#main\n", overwrite: false);
        DeckStore.CreateGroup("Moor");
        Assert.True(DeckActions.Move(new DeckKey("", "Fresh"), "Moor") && DeckActions.Copy(new DeckKey("Moor", "Fresh"), "Moor"));
        game.Run(Program.Quillnet.Decks.WhenIdle);
        Assert.Equal(["Fresh", "Fresh - Copy"], FreshDecks());
    }

    [Fact]
    public void The_open_editor_follows_a_deck_that_its_upload_renames()
    {
        Config.Set(GameOptions.SyncDeck, true);
        var (editor, key) = (Program.deckEditor, new DeckKey("", "Fresh"));
        for (var deck = 0; deck < 2; deck++) // the second has no cloud id, like a deck of that name on another machine
        {
            game.Folder.Write("Deck/Fresh.zdk", $"#main\n{200140 + deck * 40}");
            editor.Edit(key);
            Until(() => editor.NeedResponseInput() && editor.View!.DeckView.deckLoaded);
            for (var save = 0; save < 2; save++)
            {
                editor.View!.DeckView.Draft!.SetDirty(true);
                editor.View.OnSave();
                game.Run(Program.Quillnet.Decks.WhenIdle);
                Until(() => editor.View.DeckView.ButtonDeck.Node.Active); // public or private
            }
            Assert.False(editor.HasUnsavedChanges);
            editor.OnExit();
            Until(Program.deckSelector.NeedResponseInput);
        }
        Assert.Equal(["Fresh", "Fresh - Copy"], FreshDecks());
        Assert.Equal(("Fresh - Copy", true), (DeckEditor.DeckName, key.Exists));
    }

    private OnlineServantUI OpenLobby()
    {
        Nav.ToOnline();
        Until(Program.online.NeedResponseInput);
        Program.online.ShowFace(ScreenFace.Classic);
        Until(() => Program.online.GetUI<OnlineServantUI>() is not null && Program.online.NeedResponseInput());
        var lobby = Program.online.GetUI<OnlineServantUI>()!;
        lobby.ToggleQuillnet.SetToggleOn();
        return lobby;
    }

    private IEnumerable<string> FreshDecks() =>
        platform.Cloud.Decks.Select(deck => deck.deckName!).Where(name => name.StartsWith("Fresh", StringComparison.Ordinal)).Order();

    private void Publish(string name, int size)
    {
        using var bitmap = new SKBitmap(size, size * 3 / 2);
        using var png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        platform.Files[StandInAccounts.AvatarPath(platform.Accounts.Find(name)!)] = png.ToArray();
    }

    private Quillnet SignIn(string name)
    {
        var other = new Quillnet(DataFolder.Current);
        game.Run(() => other.Login(name, "secret"));
        return other;
    }

    private void Match(string arena, params string[] names)
    {
        var clients = names.Select(SignIn).ToList();
        game.Run(async () =>
        {
            var matches = await Task.WhenAll(clients.Select(client => client.GetMatchInfo(arena)));
            duelists.AddRange(names.Zip(matches, (name, match) => new IdleDuelist(name, match!)));
        });
    }

    private void Until(Func<bool> condition) => WaitUntil(condition, () =>
    {
        game.Step();
        foreach (var duelist in duelists) duelist.Update();
    });
}
