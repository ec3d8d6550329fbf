using System.Globalization;
using Corvane3.Loop;
using Corvane3.Server;
using Corvane3.StandIn;
using Kestrel.Services;

namespace Corvane3.Tests.Game;

public sealed class DeckCloudTests : IDisposable
{
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly StandInPlatform platform = new(ArcanServer.CreateServer);
    private readonly PlatformDevice home, away;

    public DeckCloudTests() => (home, away) = (new PlatformDevice(platform), new PlatformDevice(platform));

    private string Cloud => string.Join(", ",
        from deck in platform.Cloud.Decks where !deck.isDelete orderby deck.GetKey().ToString() select $"{deck.GetKey()}={deck.ToDeck().Main[0]}");

    public void Dispose()
    {
        away.Dispose();
        home.Dispose();
        platform.Dispose();
        loop.Dispose();
    }

    [Fact]
    public void A_change_reaches_the_other_device_whatever_the_clocks_say()
    {
        home.Save("Moor/Boots", 201);
        home.Login();
        away.Login();
        Assert.Equal("Moor/Boots=201", away.Decks);

        away.Save("Moor/Boots", 202, minutes: -60, upload: true);
        home.Login();
        home.Save("Moor/Boots", 203, minutes: -120);
        home.Login();
        away.Login();
        AssertEverywhere("Moor/Boots=203");

        platform.Requests.Clear();
        foreach (var device in new[] { home, away })
        {
            var unix = device.Folder.Read("Deck/Moor/Boots.zdk").Replace("\r", "");
            device.Folder.Write("Deck/Moor/Boots.zdk", unix);
            device.Login();
        }
        Assert.DoesNotContain(platform.Requests, request => request.StartsWith("POST /api", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // a game that has been open since before the other's change
    public void Of_a_deck_that_was_changed_on_two_devices_both_versions_are_kept(bool isStillSignedIn)
    {
        home.Save("Boots", 201);
        home.Login();
        away.Login();
        if (!isStillSignedIn) away.Logout();
        home.Save("Boots", 202, upload: true);
        away.Save("Boots", 203, upload: true);
        if (!isStillSignedIn) away.Login();
        home.Login();
        AssertEverywhere("Boots=203, Boots - Copy=202");
        Assert.Contains("“Boots” was different in the cloud. That version is now “Boots - Copy”.", away.Notices);
        Assert.DoesNotContain(home.Notices, notice => notice.Contains("different", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("{ \"1001\": { \"Decks\": { \"")]
    [InlineData("{ \"1001\": null }")]
    [InlineData("{ \"1001\": { \"Decks\": null } }")]
    public void Without_its_memory_a_sync_loses_no_deck(string? memory)
    {
        if (memory?.EndsWith('"') == true) LoggedErrors.Expect("deck-cloud.json cannot be read");
        foreach (var (name, card) in new[] { ("Changed", 201), ("Deleted", 202), ("Same", 203) }) home.Save(name, card);
        home.Login();
        away.Login();
        home.Save("Changed", 211, upload: true);
        home.Delete("Deleted");
        away.Save("Changed", 221);
        away.Restart(memory);
        away.Login();
        home.Login();
        AssertEverywhere("Changed=221, Changed - Copy=211, Deleted=202, Same=203");
    }

    [Theory]
    [InlineData(201, "Boots=201")]
    [InlineData(202, "Boots=201, Boots - Copy=202")]
    public void A_fresh_device_adopts_the_same_deck_and_keeps_a_different_one(int card, string expected)
    {
        home.Save("Boots", 201);
        home.Login();
        away.Save("Boots", card, minutes: 5);
        away.Login();
        home.Login();
        AssertEverywhere(expected);
        Assert.Equal(home.IdOf("Boots"), away.IdOf("Boots"));
    }

    [Theory]
    [InlineData(201, "")]
    [InlineData(202, "Boots=202")]
    public void A_deletion_spares_a_deck_that_was_changed_elsewhere(int card, string expected)
    {
        home.Save("Boots", 201);
        home.Login();
        away.Login();
        home.Delete("Boots");
        away.Save("Boots", card);
        away.Login();
        home.Login();
        AssertEverywhere(expected);
    }

    [Fact]
    public void A_deck_that_was_deleted_elsewhere_is_kept_outside_the_library_and_can_come_back()
    {
        foreach (var name in new[] { "Boots", "Moor/Frogs" }) home.Save(name, 201);
        home.Login();
        away.Login();
        home.Delete("Boots");
        home.Delete("Moor/Frogs");
        away.Login();
        AssertEverywhere("");
        Assert.Contains("2 decks were deleted on another computer. Their files are kept in “Deleted Decks”.", away.Notices);

        File.Move(away.Folder.PathOf("Deleted Decks/Moor/Frogs.zdk"), away.Folder.PathOf("Deck/Frogs.zdk"));
        away.Login();
        home.Login();
        AssertEverywhere("Frogs=201");
    }

    [Theory]
    [InlineData("1\n#main\n202", 1)]
    [InlineData("x", 40_000)]
    public void An_id_that_would_spoil_the_deck_is_refused(string id, int times)
    {
        var reply = new StandInReply(new { code = 0, data = new[] { string.Concat(Enumerable.Repeat(id, times)) } });
        platform.Intercept = (path, work) => Task.FromResult(path.EndsWith("deckIds", StringComparison.Ordinal) ? reply : work());
        home.Save("Boots", 201);
        var deck = home.Folder.Read("Deck/Boots.zdk");
        home.Login();
        Assert.Equal(deck, home.Folder.Read("Deck/Boots.zdk"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // signed in, but the platform does not answer
    public void A_deck_that_was_deleted_out_of_reach_stays_deleted_unless_it_was_changed_elsewhere(bool signsOut)
    {
        foreach (var (name, card) in new[] { ("Gone", 201), ("Back", 202) }) home.Save(name, card);
        home.Login();
        away.Login();
        var intact = platform.Intercept;
        if (signsOut) home.Logout();
        else platform.Intercept = (_, _) => Task.FromResult(StandInReply.Cut);
        home.Delete("Gone");
        home.Delete("Back");
        platform.Intercept = intact;
        Assert.Equal("Back=202, Gone=201", Cloud);

        away.Save("Back", 212, upload: true);
        home.Login();
        away.Login();
        AssertEverywhere("Back=212");
        Assert.Contains("“Back” is back: it was changed on another computer.", home.Notices);
    }

    [Fact]
    public void A_deck_that_two_devices_upload_at_once_becomes_one()
    {
        foreach (var device in new[] { home, away }) device.Save("Boots", 201);
        var intact = platform.Intercept;
        platform.Intercept = (path, work) => Task.FromResult(path.Contains("/sync/10", StringComparison.Ordinal) ? StandInDeckCloud.Empty : work());
        home.Login();
        away.Login();
        platform.Intercept = intact;
        Assert.Equal("Boots=201, Boots=201", Cloud);
        foreach (var device in new[] { home, away, home }) device.Login();
        AssertEverywhere("Boots=201");
        Assert.Equal(home.IdOf("Boots"), away.IdOf("Boots"));
    }

    [Fact]
    public void A_deck_that_cannot_be_written_is_a_failed_sync()
    {
        LoggedErrors.Expect("Boots.zdk cannot be written");
        home.Save("Boots", 201);
        home.Login();
        Directory.CreateDirectory(away.Folder.Data.PathOf("Deck/Boots.zdk"));
        away.Login();
        Assert.Contains("Couldn't sync your decks.", away.Notices);
    }

    [Fact]
    public void Renames_in_the_cloud_overwrite_nothing()
    {
        foreach (var (name, card) in new[] { ("A", 201), ("B", 202), ("C", 203) }) home.Save(name, card);
        home.Login();
        home.Save("Moor/D", 204);
        foreach (var deck in platform.Cloud.Decks)
        {
            var (group, name) = deck.deckName switch { "A" => ("/", "B"), "B" => ("", "A"), _ => ("Moor", "D") };
            platform.Cloud.Put(deck with { deckType = group, deckName = name }, DateTime.UtcNow.AddMinutes(1));
        }
        home.Login();
        away.Login();
        AssertEverywhere("A=202, B=201, Moor/D=203, Moor/D - Copy=204");
    }

    [Fact]
    public void A_renamed_file_renames_its_cloud_deck_and_a_copied_file_becomes_a_new_one()
    {
        home.Save("A", 201);
        home.Save("B", 202);
        home.Login();
        foreach (var deck in platform.Cloud.Decks) platform.Cloud.Put(deck, DateTime.UtcNow.AddMinutes(-1));
        home.Save("A", 201, minutes: -1);
        home.In(() => DeckStore.RenameDeck("", "A", "Z"));
        home.Folder.Write("Deck/Also B.zdk", home.Folder.Read("Deck/B.zdk").Replace("\n202\r", "\n203\r"));
        home.Login();
        away.Login();
        AssertEverywhere("Also B=203, B=202, Z=201");
    }

    [Fact]
    public void A_strangers_file_with_the_id_of_an_own_deck_neither_publishes_nor_deletes_that()
    {
        home.Save("Secret", 201);
        home.Login();
        home.Folder.Write("Deck/Gift.zdk", $"#main\n202\n##{home.IdOf("Secret")}");
        Assert.Equal((false, null), (IsPublic("Secret"), IsPublic("Gift")));

        home.Delete("Gift");
        away.Login();
        AssertEverywhere("Secret=201");

        bool? IsPublic(string deck) => home.In(() => home.Client.Decks.IsPublic(DeckKey.Parse(deck), home.IdOf(deck)));
    }

    [Theory]
    [InlineData("new here", "Gift=202, Secret=201", "Secret=201")]
    [InlineData("new here, of its name", "Secret=201, Secret - Copy=202", "Secret=201")]
    [InlineData("renamed", "Gift=202, Later=201", "Later=201")]
    [InlineData("renamed and changed", "Gift=202, Later=203, Secret=201", "Secret=201")]
    [InlineData("deleted", "Gift=202", "")]
    public void A_strangers_file_with_the_id_of_a_public_deck_never_takes_its_place(string change, string decks, string shown)
    {
        home.Save("Secret", 201);
        home.Login();
        var id = home.IdOf("Secret");
        home.Run(() => home.Client.Decks.UpdatePublicState(id, isPublic: true));
        var name = change.EndsWith("name", StringComparison.Ordinal) ? "Secret" : "Gift";
        (change.StartsWith("new", StringComparison.Ordinal) ? away : home).Folder.Write($"Deck/{name}.zdk", $"#main\n202\n##{id}\n###1001");
        if (change == "deleted") home.Delete("Secret");
        if (change.StartsWith("renamed", StringComparison.Ordinal)) home.In(() => DeckStore.RenameDeck("", "Secret", "Later"));
        if (change.EndsWith("changed", StringComparison.Ordinal)) home.Save("Later", 203);
        foreach (var device in new[] { home, away, home }) device.Login();
        AssertEverywhere(decks);
        var visible = platform.Cloud.Decks.Where(deck => deck is { isPublic: true, isDelete: false });
        Assert.Equal(shown, string.Join(", ", visible.Select(deck => $"{deck.deckName}={deck.ToDeck().Main[0]}")));
    }

    [Fact]
    public void A_strangers_file_that_is_deleted_while_nobody_is_signed_in_takes_no_deck_of_two_accounts_with_it()
    {
        home.Save("Both", 201);
        home.Login("Ann");
        var hers = home.IdOf("Both");
        away.Save("Both", 201);
        away.Login("Ben");
        home.Login("Ben");
        home.Logout();
        home.Folder.Write("Deck/Gift.zdk", $"#main\n202\n##{hers}");
        home.Delete("Gift");
        home.Login("Ann");
        Assert.Equal(("Both=201", "Both=201, Both=201"), (home.Decks, Cloud));
    }

    [Theory]
    [InlineData("")]
    [InlineData("\n##{0}\n###1002")] // copied from a file with the id of another deck
    public void A_deck_that_the_clipboard_replaces_does_not_come_back(string ids)
    {
        foreach (var (name, card) in new[] { ("Boots", 201), ("Frogs", 202) }) home.Save(name, card);
        home.Login();
        var text = "#main\n203" + string.Format(null, ids, home.IdOf("Frogs"));
        Assert.True(home.In(() => DeckStore.CreateDeck("", "Boots", text, overwrite: true)).ok);
        Assert.Equal([203], home.In(() => DeckStore.TryRead(new DeckKey("", "Boots"))!.Main));
        home.Save("Boots", 203, upload: true);
        away.Login();
        AssertEverywhere("Boots=203, Frogs=202");
    }

    [Theory]
    [InlineData("..", "x")]
    [InlineData("", "../x")]
    [InlineData("", "..\\x")]
    [InlineData("a/b", "x")]
    [InlineData("C:", "x")]
    [InlineData("", "")]
    public void A_cloud_name_that_is_no_file_name_touches_no_file(string group, string name)
    {
        home.Save("Boots", 201);
        home.Login();
        platform.Cloud.Put(platform.Cloud.Decks[0] with { deckType = group, deckName = name }, DateTime.UtcNow.AddMinutes(1));
        home.Login();
        away.Login();
        Assert.Equal("Boots=201", home.Decks);
        Assert.Empty(Directory.GetFiles(away.Folder.Data.Root, "*.zdk", SearchOption.AllDirectories));
    }

    /// <summary>The sync below takes six requests: sign-in, list, ids, upload, list, update.</summary>
    public static TheoryData<int, bool> Cuts => [.. from step in Enumerable.Range(1, 6) from arrives in new[] { false, true } select (step, arrives)];

    [Theory]
    [MemberData(nameof(Cuts))]
    public void No_deck_is_lost_when_the_connection_is_cut(int step, bool requestArrives)
    {
        home.Save("Edited", 201);
        home.Login();
        away.Save("Clash", 202);
        away.Login();
        home.Save("Edited", 203, minutes: 1);
        Assert.True(home.In(() => DeckStore.RenameDeck("", "Edited", "Renamed")).ok);
        home.Save("Clash", 204);
        home.Save("New", 205);

        var (intact, count) = (platform.Intercept, 0);
        platform.Intercept = (_, work) =>
        {
            if (++count < step) return Task.FromResult(work());
            if (count == step && requestArrives) work();
            return Task.FromResult(StandInReply.Cut);
        };
        home.Login();
        Assert.NotEmpty(home.Notices);

        platform.Intercept = intact;
        home.Login();
        away.Save("Edited", 201, minutes: -1);
        away.Login();
        AssertEverywhere("Clash=202, Clash - Copy=204, New=205, Renamed=203");
    }

    [Fact]
    public void The_next_account_never_syncs_on_the_list_of_the_former()
    {
        away.Save("Hers", 201);
        away.Login("Ann");
        var (intact, release) = (platform.Intercept, new TaskCompletionSource());
        platform.Intercept = async (path, work) =>
        {
            if (path.Contains("/sync/")) await release.Task;
            return work();
        };
        platform.Requests.Clear();
        home.In(() => home.Client.Login("Ann", PlatformDevice.Password));
        WaitUntil(() => platform.Requests.Count == 2, () => loop.Step());

        platform.Intercept = intact;
        release.SetResult();
        home.Login("Ben");
        Assert.Equal("", home.Decks);
        Assert.Null(home.In(() => home.Client.Decks.IsPublic(DeckKey.Parse("Hers"), away.IdOf("Hers"))));
    }

    [Theory]
    [InlineData("{0}")]
    [InlineData("Ann")] // as other versions of the game write it
    public void Two_people_at_one_device_share_only_what_they_have_alike_or_say(string owner)
    {
        var (questions, answer) = (new List<int>(), (Action<bool>?)null);
        home.Client.Decks.AskAboutForeignDecks = (count, onAnswer) =>
        {
            questions.Add(count);
            answer = onAnswer;
            return true;
        };
        home.Save("Both", 201);
        home.Save("Hers", 202);
        home.Login("Ann");
        away.Save("Both", 201);
        away.Save("His", 203);
        away.Login("Ben");
        home.Folder.Write("Deck/Hers.zdk", home.Folder.Read("Deck/Hers.zdk").Replace("###1001", "###" + string.Format(null, owner, 1001)));
        Assert.Empty(questions);

        SignInAgain("Ben");
        Assert.Equal(("Both=201, Hers=202, His=203", "Both=201, His=203"), (home.Decks, away.Decks));
        SignInAgain("Ben"); // asks until there is an answer
        home.Run(() =>
        {
            answer!(false);
            return Task.FromResult(true);
        });
        SignInAgain("Ann"); // about his deck
        SignInAgain("Ben");
        Assert.Equal([1, 1, 1], questions);
        Assert.Equal(("Both=201, Hers=202, His=203", "Both=201, His=203"), (home.Decks, away.Decks));

        home.Run(home.Client.Decks.TurnOn);
        home.Run(() =>
        {
            answer!(true);
            return Task.FromResult(true);
        });
        SignInAgain("Ann");
        SignInAgain("Ben");
        Assert.Equal([1, 1, 1, 1, 1], questions);
        Assert.Equal(("Both=201, Hers=202, His=203", "Both=201, Hers=202, His=203"), (home.Decks, away.Decks));
        Assert.Equal("Both=201, Both=201, Hers=202, Hers=202, His=203", Cloud);

        void SignInAgain(string name)
        {
            home.Login(name);
            away.Login("Ben");
        }
    }

    [Fact]
    public void Of_the_games_own_decks_only_changed_ones_belong_to_who_signed_in_first()
    {
        var (questions, answer) = (new List<int>(), (Action<bool>?)null);
        home.Client.Decks.AskAboutForeignDecks = (count, onAnswer) =>
        {
            questions.Add(count);
            answer = onAnswer;
            return true;
        };
        home.Install(("Boots", 201), ("Moor/Changed", 202), ("Moor/Renamed", 203));
        home.Login("Ann");
        home.Login("Ben");
        Assert.Equal(("Boots=201, Moor/Changed=202, Moor/Renamed=203", 0), (Cloud, questions.Count));

        home.Login("Ann");
        home.Save("Moor/Changed", 212, upload: true);
        home.In(() => DeckStore.RenameDeck("Moor", "Renamed", "Hers"));
        home.Login("Ann");
        home.Login("Ben");
        Assert.Equal([2], questions);
        home.Run(() =>
        {
            answer!(true);
            return Task.FromResult(true);
        });
        away.Login("Ben");
        Assert.Equal("Moor/Changed=212, Moor/Hers=203", away.Decks);
        home.Login("Ann");
        Assert.Equal("Boots=201, Moor/Changed=212, Moor/Hers=203", home.Decks);
    }

    [Fact]
    public void Who_saves_a_deck_owns_it_even_before_the_cloud_answers()
    {
        home.Save("Boots", 201);
        home.Login("Ann");
        var intact = platform.Intercept;
        platform.Intercept = (_, _) => Task.FromResult(StandInReply.Cut);
        home.Save("New", 202, upload: true);
        platform.Intercept = intact;
        home.Login("Ben");
        Assert.Equal("Boots=201", Cloud);

        platform.Intercept = (_, _) => Task.FromResult(StandInReply.Cut);
        home.Save("Boots", 203, upload: true);
        platform.Intercept = intact;
        home.Login("Ann");
        Assert.Equal(("Boots=203, Boots - Copy=201, New=202", "Boots=201, New=202"), (home.Decks, Cloud));
        home.Login("Ben");
        away.Login("Ben");
        Assert.Equal("Boots=203", away.Decks);
        away.Login("Ann");
        Assert.Equal("Boots=203, Boots - Copy=201, New=202", away.Decks);
    }

    [Fact]
    public void A_change_that_arrives_after_its_sender_gave_up_is_no_change_of_someone_else()
    {
        home.Save("Boots", 201);
        home.Login();
        var intact = platform.Intercept;
        platform.Intercept = (path, work) =>
        {
            var reply = work();
            return Task.FromResult(path.EndsWith("single", StringComparison.Ordinal) ? StandInReply.Cut : reply);
        };
        home.Save("Boots", 202, upload: true);
        platform.Intercept = intact;
        home.Save("Boots", 203, upload: true);
        away.Login();
        AssertEverywhere("Boots=203");
    }

    [Fact]
    public void What_was_saved_and_deleted_out_of_reach_gets_into_the_cloud_by_itself()
    {
        home.Save("Boots", 201);
        home.Save("Gone", 202);
        home.Login();
        var intact = platform.Intercept;
        platform.Intercept = (_, _) => Task.FromResult(StandInReply.Cut);
        home.Save("Boots", 203, upload: true);
        home.Delete("Gone");
        var notices = home.Notices.Count;
        loop.Advance(seconds: 20);
        home.Run(() => Task.FromResult(true));
        platform.Intercept = intact;
        loop.Advance(seconds: 20);
        home.Run(() => Task.FromResult(true));
        Assert.Equal(("Boots=203", notices), (Cloud, home.Notices.Count));
    }

    [Fact]
    public void A_change_from_elsewhere_waits_until_its_deck_is_closed()
    {
        home.Save("Boots", 201);
        home.Save("Other", 202);
        home.Login();
        away.Login();
        away.Save("Boots", 203, upload: true);

        home.Folder.Data.GameData.Decks.IsOpen = key => key.Name == "Boots";
        home.Save("Other", 204, upload: true);
        Assert.Equal("Boots=201, Other=204", home.Decks);
        home.Folder.Data.GameData.Decks.IsOpen = null;
        home.Save("Boots", 205, upload: true);
        away.Login();
        AssertEverywhere("Boots=205, Boots - Copy=203, Other=204");
    }

    [Fact]
    public void A_deck_that_is_deleted_while_it_is_being_sent_stays_deleted()
    {
        home.Save("Boots", 201);
        home.Login();
        var (intact, arrived, release) = (platform.Intercept, new TaskCompletionSource(), new TaskCompletionSource());
        platform.Intercept = async (path, work) =>
        {
            if (path.EndsWith("single", StringComparison.Ordinal))
            {
                arrived.SetResult();
                await release.Task;
            }
            return work();
        };
        home.Change("Boots", 202);
        WaitUntil(() => arrived.Task.IsCompleted, () => loop.Step());
        home.In(() => home.Client.Decks.DeleteDecks([home.IdOf("Boots")]));
        File.Delete(home.Folder.PathOf("Deck/Boots.zdk"));
        platform.Intercept = intact;
        release.SetResult();
        home.Run(() => Task.FromResult(true));
        AssertEverywhere("");
    }

    [Fact]
    public void A_new_deck_that_is_deleted_before_it_is_sent_is_no_failure()
    {
        home.Login();
        var (intact, arrived, release) = (platform.Intercept, new TaskCompletionSource(), new TaskCompletionSource());
        platform.Intercept = async (path, work) =>
        {
            if (path.EndsWith("deckIds", StringComparison.Ordinal) && arrived.TrySetResult()) await release.Task;
            return work();
        };
        home.Change("Boots", 201);
        WaitUntil(() => arrived.Task.IsCompleted, () => loop.Step());
        home.In(() => DeckStore.DeleteDeck("", "Boots"));
        platform.Intercept = intact;
        release.SetResult();
        home.Run(() => Task.FromResult(true));
        AssertEverywhere("");
        Assert.Empty(home.Notices);
    }

    [Fact]
    public void An_answer_counts_only_for_the_account_that_was_asked()
    {
        var answers = new List<Action<bool>>();
        home.Client.Decks.AskAboutForeignDecks = (_, onAnswer) =>
        {
            answers.Add(onAnswer);
            return true;
        };
        home.Save("Hers", 201);
        home.Login("Ann");
        home.Login("Ben");
        home.Login("Cid");
        home.Run(() =>
        {
            answers[0](true);
            return Task.FromResult(true);
        });
        Assert.Equal((2, "Hers=201"), (answers.Count, Cloud));
    }

    [Fact]
    public void With_the_setting_off_nothing_is_sent()
    {
        home.Folder.Data.Config.Set(GameOptions.SyncDeck, false);
        home.Login();
        home.Save("Boots", 201, upload: true);
        Assert.Equal(["POST /accounts/signin"], platform.Requests);
    }

    [Fact]
    public void A_public_deck_is_found_liked_and_fetched_by_another_player()
    {
        const string name = "Salt & Peat #1 靴";
        home.Login("Ann");
        home.Save(name, 201, upload: true);
        var (id, theirs) = (home.IdOf(name), away.Client.Decks);
        Assert.Empty(away.Run(() => theirs.FetchSimpleDeckList(10, "", "", sortLike: true))!);

        Assert.True(home.Run(() => home.Client.Decks.UpdatePublicState(id, isPublic: true)));
        Assert.True(home.In(() => home.Client.Decks.IsPublic(DeckKey.Parse(name), id)));
        loop.Await(theirs.LikeDeck(id));
        var found = Assert.Single(away.Run(() => theirs.FetchSimpleDeckList(10, "& Peat #1 靴", "ann", sortLike: true))!);
        var fetched = away.Run(() => theirs.GetDeck(found.deckId!))!.Value;
        Assert.Equal((1, name, 201, ""), (found.deckLike, fetched.Name, fetched.Deck.Main[0], fetched.Deck.deckId));
        Assert.Empty(away.Run(() => theirs.FetchSimpleDeckList(10, "Salt &keyWord=", "", sortLike: true))!);

        var allCards = string.Join('\n', Enumerable.Range(10_000_000, 1000));
        platform.Cloud.Put(platform.Cloud.Decks[0] with { deckZdk = $"#main\n{allCards}" }, DateTime.UtcNow);
        Assert.Null(away.Run(() => theirs.GetDeck(found.deckId!)));
    }

    /// <summary>A cloud may keep whatever numbers and signs a user has sent.</summary>
    [Fact]
    public void Public_decks_that_cannot_be_read_hide_no_others()
    {
        var last = $$"""{"deckName":"Boots","deckContributor":"{{new string('{', 200_000)}}"}""";
        var list = $$"""[{"deckName":"Salt","lastDate":{{long.MaxValue}}},{"deckName":"Peat","deckCase":3000000000},{"deckName":"\ud83d"},null,{{last}}]""";
        platform.Publish("/api/corvane3/deck/list/lite", $$"""{"code":0,"data":{{list}}}""");
        var found = home.Run(() => home.Client.Decks.FetchSimpleDeckList(10, "", "", sortLike: true))!;
        Assert.Equal(["Salt", "Boots"], found.Select(deck => deck.deckName));
        Assert.All(found, deck => Assert.NotEmpty(deck.GetOnlineDeckLocalTime().ToString(new CultureInfo("ar-SA"))));
    }

    private void AssertEverywhere(string expected) => Assert.Equal((expected, expected, expected), (home.Decks, away.Decks, Cloud));
}
