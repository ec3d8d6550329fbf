using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Duel;
using Kestrel.Replays;

namespace Corvane3.Tests.Client;

/// <summary>A tag duel with three AI seats, from the room to its replay.</summary>
public sealed class TagReplayTests : IDisposable
{
    private static readonly string[] Bots = ["Mate", "Foe", "Other foe"];

    private readonly LinkedGame game = new();

    private KelCore Kelcore => game.Program.kelcore;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, "Duelist", "Other foe")]
    [InlineData(2, "Foe", "Pal")]
    public void Both_views_show_the_turns_and_the_result_of_the_duel(int firstSeat, params string[] openers)
    {
        Config.Set(SeatOptions.PlayerName(DuelMode.Duel, "0Tag"), "Pal"); // what the player calls Mate
        Host(firstSeat);
        var live = Watch(new RandomPlayer(7));
        var screen = game.Program.replay;
        var info = screen.Library.Scan(Assert.Single(screen.Library.List()));
        Assert.Equal((true, firstSeat / 2), (info.tag, info.nearSeat));
        Assert.Equal(openers, info.players); // the list shows their decks and hands
        Assert.Equal(["Duelist", "Foe", "Other foe", "Pal"], info.players.Concat(info.partners).Order());
        Assert.Contains(live, turn => turn.Contains("Other foe"));

        using var engine = CardRules.Current();
        var dealt = ReplayHands.Deal(engine, info)!;
        game.Notices.Clear();
        foreach (var godView in (bool[])[true, false])
        {
            Assert.True(screen.Playback.Play(info, godView));
            Assert.Equal(live, Watch(player: null));
        }
        Assert.Empty(game.Notices);
        var opening = TcpHelper.ReadPackagesInRecord(info.filePath).Where(package => package.Id == GameMessage.Draw).ElementAt(info.nearSeat);
        Assert.Equal(dealt[info.nearSeat].Order(), opening.Read<Draw>().Cards.ToArray().Order());
    }

    private void Host(int firstSeat)
    {
        var options = new RoomOptions { Mode = RoomMode.Tag, StartLp = 6000, NoCheckDeck = true };
        Assert.True(DuelLauncher.StartServer(0, options, new ServerOptions { Seed = 5, FirstSeat = firstSeat }));
        var room = new Net.JoinRequest(Net.JoinRequest.Loopback, game.Link.Server.Port, "Duelist", "");
        DuelLauncher.Join(room, Net.RoomOrigin.LocalHost);
        game.Until(() => RoomServant.players[0] is not null);
        foreach (var (index, name) in Bots.Index())
        {
            DuelLauncher.StartAuton(LinkedGame.Opponent().With("Name", name).With("Seed", "1"), room.Address, room.Port, "", lockHand: false);
            game.Until(() => RoomServant.players[index + 1] is not null);
        }
        MultiplayerService.SetReady(true);
        game.Until(() => game.Program.room.State.AllReady);
        MultiplayerService.StartDuel();
        game.UntilDuel();
    }

    /// <summary>Runs the duel on the table to its end and leaves it. Returns who faced whom in each turn, and the result.</summary>
    private List<string> Watch(RandomPlayer? player)
    {
        game.Until(() => Kelcore.showing && !KelCore.duelEnded);
        var (session, seen, prompt) = (Kelcore.Session, new List<string>(), Array.Empty<byte>());
        session.Dispatcher.MessageArrived += message =>
        {
            if (message.Id.IsPrompt()) prompt = [(byte)message.Id, .. message.Body];
            if (message.Id is GameMessage.NewTurn && KelCore.turns > 0 || message.Id is GameMessage.Win)
                seen.Add($"{Active(0)} {session.State.Sides[0].Life} : {Active(1)} {session.State.Sides[1].Life}");
        };
        game.Until(() =>
        {
            game.Program.TimeScale = 50;
            if (player is not null && session.IsPromptOpen) session.SendReturn(player.AnswerTo(prompt).ToArray());
            return KelCore.duelEnded && game.Program.room.duelEnded && game.Program.replay.Library.List().Count == 1; // has the decks, too
        });
        seen.Add($"{KelCore.duelResult}");
        Kelcore.OnExit();
        game.UntilOutside();
        return seen;

        static string? Active(int side) => DuelRoster.WireName(side, DuelRoster.ActiveMember(side));
    }
}
