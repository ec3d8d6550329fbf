using System.Diagnostics;
using Corvane3.Loop;
using Corvane3.Net;
using Kestrel.Characters;
using Kestrel.Replays;
using Kestrel.Services;

namespace Corvane3.Tests.Game;

public sealed class ReplayLibraryTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly FrameLoop loop = FrameLoop.CreateManual();
    private readonly ReplayLibrary library = new();

    public void Dispose()
    {
        loop.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Files_are_listed_newest_first_and_read_again_only_when_changed()
    {
        Assert.Empty(library.List());
        Write("old.zrp", day: 1);
        Write("Duel.ZRP3D", day: 2);
        Write("notes.txt", day: 3);
        Assert.Equal(["Duel", "old.zrp"], library.List().Select(info => info.name));

        var listed = library.Find("old")!;
        var scanned = library.Scan(listed);
        Assert.Equal((0, 3), (listed.main[0].Count, scanned.main[0].Count));
        Assert.Same(scanned, library.Find("old"));
        Write("old.zrp", day: 4);
        Assert.False(library.Find("old")!.scanned);
    }

    /// <summary>Archives from Windows can leave such names on Linux.</summary>
    [Fact]
    public void Files_whose_names_are_no_text_hide_no_others()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Other systems have no such names.");
        for (var day = 1; day <= 9; day++) Write($"{day}.zrp", day);
        Shell("""for day in 1 2 3 4 5 6 7 8 9; do cp $day.zrp "$(printf '\377')$day.zrp"; done""");
        var (files, listed) = (Directory.GetFiles(folder.PathOf("Replay")).Length, library.List().Count);
        Shell("""rm "$(printf '\377')"*"""); // .NET can't
        Assert.Equal((18, 9), (files, listed));

        void Shell(string command)
        {
            using var shell = Process.Start(new ProcessStartInfo("sh", ["-c", command]) { WorkingDirectory = folder.PathOf("Replay") })!;
            shell.WaitForExit();
        }
    }

    [Fact]
    public void A_pass_matches_decks_and_goes_on_after_a_failing_handler()
    {
        folder.Write("Deck/Moor/Bells.zdk", "#main\n3000\n1000\n2000\n#extra\n!side\n9000\n");
        for (var day = 1; day <= 20; day++) Write($"{day}.zrp", day);
        LoggedErrors.Expect("cannot be shown");
        var heard = new List<ReplayInfo>();
        library.Updated += _ => throw new InvalidOperationException();
        library.Updated += heard.Add;
        using (loop.Enter()) loop.Await(library.ScanAllAsync(library.List(), TestContext.Current.CancellationToken));
        Assert.Equal(library.List(), heard);
        Assert.Equal(("Moor/Bells", null), (heard[0].deckPath[0], heard[0].deckPath[1]));
        Assert.Equal(ReplayDeckIndex.DerivedCase([5, 4], []), heard[0].deckCase[1]);
    }

    [Fact]
    public void A_deck_has_its_new_name_also_in_replays_that_were_read_before()
    {
        folder.Write("Deck/Bells.zdk", "#main\n3000\n1000\n2000\n#extra\n!side\n");
        Write("a.zrp", day: 1);
        Assert.Equal("Bells", library.Scan(library.Find("a")!).deckName[0]);
        DeckStore.RenameDeck("", "Bells", "Chimes");
        Assert.Equal("Chimes", library.Scan(library.Find("a")!).deckName[0]);
    }

    [Theory]
    [InlineData("106 105 104 103 102 101", "Mine", "Mine")]
    [InlineData("101 102 103 104 105 110", "Mine", "Mine")] // exchanged with the side deck
    [InlineData("101 102 103 104 105 109", null, "Mine")] // changed since
    [InlineData("101 102 103 110 111 112", null, null)]
    public void A_players_face_comes_from_the_same_deck_also_after_changes(string played, string? deck, string? owner)
    {
        folder.Write("Deck/Mine.zdk", "#main\n101\n102\n103\n104\n#extra\n105\n106\n!side\n110\n");
        folder.Write("Deck/Near.zdk", "#main\n103\n104\n105\n107\n#extra\n108\n109\n!side\n");
        var (index, info) = (new ReplayDeckIndex(), new ReplayInfo { main = [[.. played.Split(' ').Select(int.Parse)], []] });
        index.EnsureIndexed(TimeSpan.Zero);
        index.ResolveDeckCases(info);
        Assert.Equal((deck, owner, null), (info.deckPath[0], info.ownerDeck[0], info.ownerDeck[1]));
    }

    [Theory]
    [InlineData("Penny", "Moor/Heads")]
    [InlineData("Ann", "Moor/Seam")]
    public void Of_decks_with_the_same_cards_the_players_own_is_named(string player, string deck)
    {
        foreach (var name in new[] { "Copy", "Moor/Heads", "Moor/Seam" }) folder.Write($"Deck/{name}.zdk", "#main\n101\n102\n");
        folder.Write("Data/Characters/penny/character.json", """{ "name": "Penny", "decks": ["Moor/Heads"] }""");
        folder.Write("Data/deck-play-counts.json", """{ "Moor/Seam": 1 }""");
        CharacterRegistry.LoadFromDisk(null);
        var (index, info) = (new ReplayDeckIndex(), new ReplayInfo { players = [player, ""], main = [[102, 101], []] });
        index.EnsureIndexed(TimeSpan.Zero);
        index.ResolveDeckCases(info);
        Assert.Equal(deck, info.deckPath[0]);
    }

    private void Write(string name, int day)
    {
        var path = folder.PathOf("Replay/" + name);
        SafeFile.WriteBytes(path, new ClassicReplay { Players = [new("Ann", [1000, 2000, 3000], []), new("Ben", [4, 5], [])] }.Write());
        File.SetLastWriteTimeUtc(path, new DateTime(2020, 1, day, 0, 0, 0, DateTimeKind.Utc));
    }
}
