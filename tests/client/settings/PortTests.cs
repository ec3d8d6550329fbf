using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Input;
using Corvane3.Engine.Window;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

public sealed class PortTests : IDisposable
{
    private readonly StartedGame game = new();

    public PortTests() => game.Start();

    private TestFolder Folder => game.Folder;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, "#main new")]
    [InlineData(false, "mine")]
    public void A_deck_is_replaced_only_after_a_yes(bool replace, string expected)
    {
        Folder.Write("Deck/Boots.zdk", "mine");
        Folder.Write("outside/Boots.zdk", "#main new");
        Run(PortHelper.ImportFiles, "outside/Boots.zdk");
        WaitUntil(() => game.Program.ui_.currentPopupB is not null, game.Step);
        Assert.Equal("mine", Folder.Read("Deck/Boots.zdk"));
        var question = (UI.Popup.PopupYesOrNo)game.Program.ui_.currentPopupB!;
        (replace ? question.decideAction : question.cancelAction)!();
        WaitUntil(() => game.Notices.Exists(notice => notice.Contains("Boots")), game.Step);
        Assert.Equal(expected, Folder.Read("Deck/Boots.zdk"));
    }

    [Fact]
    public void A_deck_that_replaces_another_takes_its_place_in_the_deck_cloud_too()
    {
        Folder.Write("Deck/Boots.zdk", "#main\n##cloud\n###me");
        Folder.Write("outside/Boots.zdk", "#main\n6631034\n##other");
        Run(PortHelper.ImportFiles, "outside/Boots.zdk");
        WaitUntil(() => game.Program.ui_.currentPopupB is not null, game.Step);
        ((UI.Popup.PopupYesOrNo)game.Program.ui_.currentPopupB!).decideAction!();
        WaitUntil(() => game.Notices.Exists(notice => notice.Contains("Boots")), game.Step);
        var deck = new Deck("Deck/Boots.zdk");
        Assert.Equal((6631034, "cloud", "me"), (Assert.Single(deck.Main), deck.deckId, deck.userId));
    }

    [Fact]
    public void A_batch_goes_on_past_bad_files_names_them_and_reloads_once()
    {
        string[] files = ["outside/notes.txt", "outside/A.ZDK", "outside/more.conf"];
        foreach (var file in files) Folder.Write(file, "#main\n!setname");
        var loads = Folder.Data.GameData.Files.Loads;
        Run(PortHelper.ImportFiles, ["outside/gone.zdk", .. files]);
        Assert.All(["Deck/A.zdk", "Expansions/more.conf"], file => Assert.Equal("#main\n!setname", Folder.Read(file)));
        Assert.Equal(loads + 1, Folder.Data.GameData.Files.Loads);
        WaitUntil(() => game.Program.ui_.currentPopupB is not null, game.Step);
        Assert.Matches("(?s)“gone.zdk” was skipped.*“notes.txt” was skipped.*Deck “A” imported", game.Program.ui_.currentPopupB!.args[1]);
    }

    [Theory]
    [InlineData("6631034.jpg", true, "Card art “6631034.jpg” imported.")]
    [InlineData("6631034.JPEG", true, "Card art “6631034.JPEG” imported.")]
    [InlineData("6631034.png", true, "Card art “6631034.png” imported.")]
    [InlineData("6631034.png", false, "“6631034.png” was skipped: The file is damaged or of another kind. Get it again, or choose another one.")]
    [InlineData("6631034.mp4", false, "“6631034.mp4” was skipped: The file is damaged or of another kind. Get it again, or choose another one.")]
    [InlineData("06631034.jpg", true, "Card art “06631034.jpg” imported.")]
    [InlineData("5.jpg", true, "“5.jpg” was skipped: There is no card with the number 5. A card's number stands at its lower edge.")]
    [InlineData("holiday.jpg", true, "“holiday.jpg” was skipped: Name the file by its card's number, such as 52738610.jpg.")]
    public void Card_art_that_is_said_to_be_imported_is_then_shown(string name, bool isPicture, string notice)
    {
        const int code = 6631034;
        var before = Art();
        using (var picture = new SkiaSharp.SKBitmap(40, 40))
        {
            Folder.Write($"outside/{name}", "no picture");
            if (isPicture) File.WriteAllBytes(Folder.PathOf($"outside/{name}"), picture.Encode(SkiaSharp.SKEncodedImageFormat.Jpeg, 90).ToArray());
        }
        Run(PortHelper.ImportFiles, $"outside/{name}");
        Assert.Equal(notice, game.Notices[^1]);
        Assert.Equal(notice.Contains("imported"), Art() == 40 && before != 40);

        int Art()
        {
            var width = 0;
            game.Run(async () => width = (await CardImageLoader.LoadArtAsync(code))!.Width);
            CardImageLoader.ReleaseArt(code);
            return width;
        }
    }

    [Fact]
    public void A_photo_stands_upright_as_card_art()
    {
        byte[] heldUpright = [0xFF, 0xE1, 0, 34, .. "Exif\0\0II*\0"u8, 8, 0, 0, 0, 1, 0, 0x12, 1, 3, 0, 1, 0, 0, 0, 6, 0, 0, 0, 0, 0, 0, 0];
        using var picture = new SkiaSharp.SKBitmap(40, 24);
        var jpeg = picture.Encode(SkiaSharp.SKEncodedImageFormat.Jpeg, 90).ToArray();
        Folder.Write("outside/6631034.jpg", "");
        File.WriteAllBytes(Folder.PathOf("outside/6631034.jpg"), [.. jpeg.AsSpan(0, 2), .. heldUpright, .. jpeg.AsSpan(2)]);
        Run(PortHelper.ImportFiles, "outside/6631034.jpg");
        using var art = SkiaSharp.SKBitmap.Decode(Folder.PathOf("Picture/Art2/6631034.png"));
        Assert.Equal((24, 40), (art.Width, art.Height));
    }

    [Fact]
    public void Card_art_that_would_fill_the_memory_is_refused()
    {
        var side = BitConverter.GetBytes(30_000);
        byte[] bitmap = [.. "BM"u8, .. new byte[8], 54, 0, 0, 0, 40, 0, 0, 0, .. side, .. side, 1, 0, 24, 0, .. new byte[24]];
        Folder.Write("outside/6631034.png", "");
        File.WriteAllBytes(Folder.PathOf("outside/6631034.png"), bitmap);
        Run(PortHelper.ImportFiles, "outside/6631034.png");
        Assert.Matches("“6631034.png” was skipped", game.Notices[^1]);
    }

    [Theory, InlineData("pack.zpk"), InlineData("mine.cdb"), InlineData("more.conf"), InlineData("old.zdk"), InlineData("old.zrp"), InlineData("old.zrp3d")]
    public void What_cannot_be_used_is_named_and_not_installed(string name)
    {
        Folder.Write($"outside/{name}", "half a download");
        Run(PortHelper.ImportFiles, $"outside/{name}");
        Assert.Matches($"“{name}” was skipped.*damaged", game.Notices[^1]);
        Assert.DoesNotContain(Directory.GetFiles(Folder.PathOf("."), name, SearchOption.AllDirectories), file => !file.Contains("outside"));
    }

    [Theory, InlineData("more.conf"), InlineData("6631034.png")]
    public void A_pipe_among_the_files_keeps_nobody_waiting(string name)
    {
        MakePipe($"outside/{name}");
        Run(PortHelper.ImportFiles, $"outside/{name}");
        Assert.Matches($"“{name}” was skipped.*damaged", game.Notices[^1]);
    }

    [Fact]
    public void The_game_goes_on_while_a_film_takes_long_to_read()
    {
        MakePipe("outside/6631034.mp4");
        Folder.Write("outside/more.conf", "!setname");
        var film = Task.CompletedTask;
        var end = Task.Run(() => File.OpenWrite(Folder.PathOf("outside/6631034.mp4"))); // waits until somebody reads
        Run(() =>
        {
            film = PortHelper.ImportFiles();
            return Task.CompletedTask;
        }, "outside/6631034.mp4");
        WaitUntil(() => end.IsCompleted, game.Step);
        Run(PortHelper.ImportFiles, "outside/more.conf");
        end.Result.Dispose();
        game.Wait(film);
        Assert.Collection(game.Notices, notice => Assert.Contains("more.conf", notice), notice => Assert.Contains("“6631034.mp4” was skipped", notice));
    }

    [Fact]
    public void Without_file_dialogs_the_player_learns_what_to_install_and_where_the_files_are()
    {
        ((HeadlessDesktop)game.Program.Desktop).HasDialogs = false;
        Folder.Write("Deck/Boots.zdk", "mine");
        foreach (var command in new[] { PortHelper.ImportFiles, PortHelper.ImportBG, PortHelper.ExportAllDecks })
        {
            game.Run(command);
            WaitUntil(() => game.Program.ui_.currentPopupB is not null, game.Step);
            Assert.Matches("(?s)zenity.*" + System.Text.RegularExpressions.Regex.Escape(Folder.PathOf("")), game.Program.ui_.currentPopupB!.args[1]);
            game.Program.ui_.currentPopupB.Hide();
            WaitUntil(() => game.Program.ui_.currentPopupB is null, game.Step);
        }
    }

    [Fact]
    public void A_deck_of_many_megabytes_is_refused()
    {
        Folder.Write("outside/big.zdk", "#main" + string.Concat(Enumerable.Repeat("\n200120", 15000)));
        Run(PortHelper.ImportFiles, "outside/big.zdk");
        Assert.Matches("“big.zdk” was skipped", game.Notices[^1]);
    }

    [Fact]
    public void A_pack_without_anything_for_the_game_is_refused()
    {
        Directory.CreateDirectory(Folder.PathOf("outside"));
        using (var pack = System.IO.Compression.ZipFile.Open(Folder.PathOf("outside/new.zip"), System.IO.Compression.ZipArchiveMode.Create))
            pack.CreateEntry("beach.jpg");
        Run(PortHelper.ImportFiles, "outside/new.zip");
        Assert.Contains("was skipped", game.Notices[^1]);
    }

    [Fact]
    public void Exports_keep_groups_and_never_lose_a_file()
    {
        Folder.Write("Deck/Group/Inner.zdk", "inner");
        foreach (var link in new[] { "up", "up too" }) Directory.CreateSymbolicLink(Folder.PathOf($"Deck/Group/{link}"), Folder.PathOf("Deck")); // 2^40 paths
        for (var time = 0; time < 2; time++) Run(PortHelper.ExportAllDecks, "out");
        Assert.Equal(("inner", 2), (Folder.Read("out/Group/Inner.zdk"), game.Notices.Count(notice => notice == "Export complete.")));

        foreach (var file in new[] { "Picture/CardGenerated/1.png", "Picture/CardGenerated/2.png" }) Folder.Write(file, file);
        Run(PortHelper.ExportAllPictures, "Picture/CardGenerated"); // where they are
        Assert.Equal(2, Directory.GetFiles(Folder.PathOf("Picture/CardGenerated")).Length);
        Run(PortHelper.ExportAllPictures, "empty");
        Assert.Equal((2, 0), (Directory.GetFiles(Folder.PathOf("empty")).Length, Directory.GetFiles(Folder.PathOf("Picture/CardGenerated")).Length));
    }

    [Theory]
    [InlineData("Deck", true)]
    [InlineData("Deck", false)]
    [InlineData("Picture/CardGenerated", true)]
    [InlineData("Picture/CardGenerated", false)]
    public void An_export_asks_once_for_what_has_changed_and_writes_all_else(string source, bool replace)
    {
        foreach (var name in new[] { "a", "b", "c", "d" }) Folder.Write($"{source}/{name}", "new");
        foreach (var name in new[] { "a", "c" }) Folder.Write($"out/{name}", "old");
        Run(source == "Deck" ? PortHelper.ExportAllDecks : PortHelper.ExportAllPictures, "out");
        WaitUntil(() => game.Program.ui_.currentPopupB is not null, game.Step);
        Assert.Equal("old new old new", Exported());
        var question = (UI.Popup.PopupYesOrNo)game.Program.ui_.currentPopupB!;
        Assert.Contains("a, c", question.args[1]);
        (replace ? question.decideAction : question.cancelAction)?.Invoke();
        WaitUntil(() => game.Notices.Count(notice => notice == "Export complete.") == (replace ? 2 : 1), game.Step);
        Assert.Equal(replace ? "new new new new" : "old new old new", Exported());

        string Exported() => string.Join(' ', "abcd".Select(name => Folder.Read($"out/{name}")));
    }

    [Fact]
    public void Only_a_picture_becomes_the_background_and_it_shows_at_once()
    {
        Folder.Write("outside/sky.png", "no picture");
        Run(PortHelper.ImportBG, "outside/sky.png");
        Assert.StartsWith("“sky.png” was skipped: The file is damaged", game.Notices[^1]);
        Assert.False(File.Exists(Folder.PathOf("Picture/DIY/Background.png")));
        using (var picture = new SkiaSharp.SKBitmap(4, 4))
            File.WriteAllBytes(Folder.PathOf("outside/sky.png"), picture.Encode(SkiaSharp.SKEncodedImageFormat.Png, 100).ToArray());
        game.Program.ui_.ChangeWallpaper("1130002");
        Run(PortHelper.ImportBG, "outside/sky.png");
        Assert.Equal((50, "50"), (game.Program.background_!.cid, Config.Get(ClientOptions.Background)));
        Assert.False(game.Program.ui_.HasWallpaper); // it would hide the picture
    }

    [Fact]
    public void Clearing_goes_on_past_a_locked_file_and_spares_subfolders()
    {
        foreach (var file in new[] { "Old/a.zpk", "Old/locked.zpk", "Old/z.zpk", "Old/sub/b.zpk" }) Folder.Write(file, "");
        var left = ImportedFiles.DeleteFilesIn("Old", file =>
        {
            if (file.Name == "locked.zpk") throw new IOException("in use");
            file.Delete();
        });
        Assert.Equal(["locked.zpk"], left);
        Assert.Equal(2, Directory.GetFiles(Folder.PathOf("Old"), "*", SearchOption.AllDirectories).Length);

        ImportedFiles.ClearExpansions();
        WaitUntil(() => game.Notices.Contains("Files deleted."), game.Step);
        Assert.Empty(Directory.GetFiles(Folder.PathOf("Expansions")));
        Assert.True(Folder.Data.GameData.IsLoaded);
    }

    [Fact]
    public void Deleted_videos_stay_away_though_a_pack_has_them()
    {
        Directory.CreateDirectory(Folder.PathOf("Expansions"));
        using (var pack = System.IO.Compression.ZipFile.Open(Folder.PathOf("Expansions/films.zip"), System.IO.Compression.ZipArchiveMode.Create))
            pack.CreateEntry("video/6631034.mp4");
        game.Run(Folder.Data.GameData.LoadAsync);
        Assert.True(File.Exists(Folder.PathOf("Video/Art/6631034.mp4")));
        ImportedFiles.ClearVideos();
        WaitUntil(() => game.Notices.Contains("Files deleted."), game.Step);
        Assert.False(File.Exists(Folder.PathOf("Video/Art/6631034.mp4")));
    }

    [Fact]
    public void Keys_lead_from_a_tab_to_its_first_row_and_delete_nothing_by_one_press_too_many()
    {
        game.Program.ShowSubServant(game.Program.setting);
        WaitUntil(game.Program.setting.NeedResponseInput, game.Step);
        Folder.Write("Expansions/mine.txt", "");
        var page = game.Program.setting.GetUI<SettingServantUI>()!;
        page.ToggleExpansions.Selectable!.Select();
        game.Press(Key.Right);
        Assert.True(page.Rows.Single(row => row.Setting.Label == "ExpansionSupport").selected);

        foreach (var label in new[] { "ClearExpansions", "ClearPicture", "ClearArtVideos" })
        {
            page.Rows.Single(row => row.Setting.Label == label).Setting.Press();
            WaitUntil(() => game.Program.ui_.Holders.Top is UI.Popup.PopupYesOrNo { inTransition: false }, game.Step);
            if (label == "ClearExpansions") Assert.Contains("mine.txt", game.Program.ui_.currentPopupB!.args[1]);
            game.Press(Key.Enter);
            WaitUntil(game.Program.setting.NeedResponseInput, game.Step);
        }
        Assert.True(File.Exists(Folder.PathOf("Expansions/mine.txt")));
    }

    private void MakePipe(string path)
    {
        Folder.Write(path, "");
        File.Delete(Folder.PathOf(path));
        using var maker = System.Diagnostics.Process.Start("mkfifo", [Folder.PathOf(path)]);
        maker.WaitForExit();
    }

    private void Run(Func<Task> command, params string[] chosen)
    {
        foreach (var path in chosen) ((HeadlessDesktop)game.Program.Desktop).Choices.Enqueue(Folder.PathOf(path));
        game.Run(command);
    }
}
