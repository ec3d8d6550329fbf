using ArcanSharp.KelWrapper.Enums;
using Corvane3.Engine.Elements;
using Corvane3.Net;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Replays;

namespace Corvane3.Tests.Client;

/// <summary>Every test begins after a real solo duel that the player, going second, has given up at the first question.</summary>
public sealed class ReplayPlaybackTests : IDisposable
{
    private readonly LinkedGame game = new();
    private readonly ReplayInfo played;

    public ReplayPlaybackTests()
    {
        Config.Set(SeatOptions.PlayerName(DuelMode.Duel, "0"), "<b>Ann/..");
        game.Program.solo.Launch(LinkedGame.Opponent(), new SoloOptions { Server = new ServerOptions { Seed = 5, FirstSeat = 1 } });
        game.UntilDuel();
        Until(() => Kelcore.Session.IsPromptOpen && KelCore.turns > 1);
        Kelcore.ActionSurrender();
        Until(() => game.Program.room.duelEnded && Screen.Library.List().Count == 1); // the decks come after the result
        Leave();
        played = Screen.Library.Scan(Screen.Library.List()[0]);
        game.Notices.Clear();
    }

    private KelCore Kelcore => game.Program.kelcore;

    private ReplaySelector Screen => game.Program.replay;

    private byte[] Classic => ReplayReader.ExtractInnerReplay(played.filePath, legacyZrp: false)!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_summary_and_both_views_agree_with_the_duel()
    {
        Assert.Equal(("<b>Ann/..", 0, 1, "Mine"), (played.players[1], played.winner, played.nearSeat, played.deckName[1]));
        using var engine = CardRules.Current();
        var dealt = ReplayHands.Deal(engine, played)!;
        foreach (var (button, godView) in new[] { ("Watch with Open Cards", true), ("Watch as Played", false) })
        {
            Nav.ToReplays();
            Until(Screen.NeedResponseInput);
            Screen.ShowFace(ScreenFace.Classic);
            game.UntilOutside();
            Screen.servantUI!.Node.GetInChildren<SelectionButton>().First(shown => shown.GetButtonText() == button).Node.Get<Button>()!.Press();
            Until(() => KelCore.turns == 1);
            Assert.Equal(dealt[1].Order(), Hand(0).Order());
            Assert.Equal(godView, Hand(1).All(code => code != 0));
            Until(() => KelCore.duelEnded);
            Assert.Equal(("<b>Ann/..", KelCore.DuelResult.Lose), (KelCore.name_0, KelCore.duelResult));
            Leave();
            Assert.Same(Screen, game.Program.currentServant);
        }
        Assert.Single(Screen.Library.List());
        Screen.OpenDeck(played, played.players[1], played.main[1], played.extra[1]);
        Assert.True(SafeName.IsSafe(DeckEditor.DeckName));

        IEnumerable<int> Hand(int side) =>
            KelCore.cards.Where(card => card.p.controller == side && card.p.location == CardLocation.Hand).Select(card => card.GetData().Id);
    }

    [Fact]
    public void A_file_with_a_new_name_is_read_again_where_it_was_renamed()
    {
        Nav.ToReplays();
        Until(Screen.NeedResponseInput);
        Screen.ShowFace(ScreenFace.Classic);
        game.UntilOutside();
        Assert.True(ReplayStore.Rename(played, "monday") && ReplayStore.Rename("monday", "Monday")); // one file on some file systems
        Screen.GetUI<ReplaySelectorUI>()!.Print();
        Until(() => Screen.Library.Find("Monday")!.deckName[1] == "Mine");
    }

    [Fact]
    public void What_cannot_be_played_whole_plays_as_far_as_it_goes_or_says_so()
    {
        var record = File.ReadAllBytes(played.filePath);
        var foreign = ClassicReplay.Read(Classic).WithoutAnswers();
        foreign.AddAnswer([0xAB, 0xAB, 0xAB, 0x0B]);
        var changed = ReplayReader.ReadPackets(record)
            .Select(packet => packet.function == DuelRecordFile.Replay ? packet with { data = foreign.Write() } : packet);
        var another = ReplayReader.ReadPackets(record)
            .Select(packet => packet.function == (byte)GameMessage.NewTurn ? packet with { data = [(byte)(1 - packet.data[0])] } : packet);
        (string File, byte[] Bytes, bool Plays, string Notice)[] cases =
        [
            ("whole.zrp", Classic, true, ""),
            ("cut.zrp3d", record[..(record.Length / 2)], true, ""),
            ("changed.zrp3d", DuelRecordFile.Write(changed), true, "Could not re-simulate"),
            ("another.zrp3d", DuelRecordFile.Write(another), true, "Could not re-simulate"),
            ("chat.zrp3d", DuelRecordFile.Write([.. ReplayReader.ReadPackets(record), new(DuelRecordFile.Chat, [1])]), true, ""),
            ("foreign.zrp", foreign.Write(), false, "can't be played again"),
            ("stump.zrp", Classic[..100], false, "incomplete"),
            ("empty.zrp3d", [], false, "incomplete"),
            ("short.zrp3d", DuelRecordFile.Write([new((byte)GameMessage.Start, [0, 5])]), false, "incomplete"),
        ];
        foreach (var (file, bytes, plays, notice) in cases)
        {
            File.WriteAllBytes(game.Folder.PathOf("Replay/" + file), bytes);
            game.Notices.Clear();
            var name = Path.GetFileNameWithoutExtension(file);
            Assert.Equal((file, plays), (file, file.EndsWith(".zrp") ? DuelLauncher.PlayReplay(name) : Screen.Launch(LaunchArguments.Read(["-r", file]))));
            Assert.Equal(notice == "", game.Notices.Count == 0);
            Assert.Contains(notice, string.Concat(game.Notices));
            if (!plays) continue;
            Until(() => Kelcore.GetUI<KelCoreUI>() is { Result.Node.Active: true } && KelCore.duelEnded);
            Leave();
        }
    }

    [Fact]
    public void Who_only_watched_the_duel_is_not_told_of_a_defeat_in_its_replay()
    {
        const byte observer = 0x10;
        var watched = ReplayReader.ReadPackets(File.ReadAllBytes(played.filePath)).Select(packet =>
            packet.function == (byte)GameMessage.Start ? packet with { data = [(byte)(packet.data[0] | observer), .. packet.data[1..]] } : packet);
        File.WriteAllBytes(game.Folder.PathOf("Replay/watched.zrp3d"), DuelRecordFile.Write(watched));
        Assert.True(Screen.Launch(LaunchArguments.Read(["-r", "watched"])));
        Until(() => Kelcore.GetUI<KelCoreUI>() is { Result.Node.Active: true } && KelCore.duelEnded);
        var result = Kelcore.GetUI<KelCoreUI>()!.Result;
        Assert.Equal("The duel is over", result.Headline.Text);
        Assert.EndsWith("surrendered", result.Reason.Text);
        Leave();
    }

    [Fact]
    public void Damaged_files_are_listed_in_both_views_without_an_error()
    {
        var (random, record, classic) = (new Random(3), File.ReadAllBytes(played.filePath), Classic);
        for (var i = 0; i < 120; i++)
        {
            var bytes = classic[..random.Next(classic.Length / 4, classic.Length)];
            for (var hit = 0; hit < 4; hit++) bytes[random.Next(Math.Min(bytes.Length, 200))] = (byte)random.Next();
            File.WriteAllBytes(game.Folder.PathOf($"Replay/{i}.zrp"), bytes);
        }
        File.WriteAllBytes(game.Folder.PathOf("Replay/cut.ZRP3D"), record[..^10]);
        using (var huge = File.Create(game.Folder.PathOf("Replay/huge.zrp3d"))) huge.SetLength(3L << 30);
        var read = 0;
        Screen.Library.Updated += _ => read++;
        Nav.ToReplays();
        Until(() => read == 122);
        foreach (var face in (ScreenFace[])[ScreenFace.Page, ScreenFace.Classic])
        {
            Screen.ShowFace(face);
            game.UntilOutside();
            var list = Screen.GetUI<ListViewUI>()!.superScrollView;
            Assert.Equal(123, list.items.Count);
            for (var i = 0; i < list.items.Count; i++)
            {
                list.EnsureIndexVisible(i)!.Get<ListRow>()!.SetToggleOn();
                game.Step();
            }
        }
        Assert.Equal(played.players, Screen.Library.Find("cut")!.players);
    }

    [Fact]
    public void The_command_line_plays_a_replay_and_leaving_the_list_quits()
    {
        using var launched = new StartedGame { Arguments = ["-r", "Monday"] };
        Directory.CreateDirectory(launched.Folder.PathOf("Replay"));
        File.Copy(played.filePath, launched.Folder.PathOf("Replay/Monday.zrp3d"));
        launched.Start();
        WaitUntil(() => KelCore.turns > 0, launched.Step);
        launched.Program.kelcore.OnExit();
        launched.LeaveToQuit(launched.Program.replay);
    }

    private void Until(Func<bool> condition) => game.Until(() =>
    {
        game.Program.TimeScale = 10;
        return condition();
    });

    private void Leave()
    {
        Kelcore.OnExit();
        game.UntilOutside();
    }
}
