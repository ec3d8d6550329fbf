using System.Net;
using System.Text.Json.Nodes;
using ArcanSharp.Network.Enums;
using Corvane3.Net;
using Corvane3.Net.FromClient;
using Corvane3.Server;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>Rooms with other people in them.</summary>
public sealed class HostedRoomTests : IRoomHandler, IDisposable
{
    private readonly LinkedGame game = new();
    private readonly RoomServer remote = ArcanServer.CreateServer();
    private readonly List<RoomLink> guests = [];

    private JsonNode Lobby => JsonNode.Parse(LobbyJson.Build(game.Program.room.State))!;

    [Fact]
    public void The_host_sees_a_guest_come_get_ready_and_go_first()
    {
        Assert.True(MultiplayerService.HostLocal(""));
        Until(() => RoomServant.players[0] is not null);
        Assert.Equal("""{"index":1,"occupied":false}""", Lobby["seats"]![1]!.ToJsonString());
        Assert.Equal(game.Link.Server.Port, (int)Lobby["hostPort"]!);

        var ben = Enter("Ben", MultiplayerService.HostedPort);
        ben.Client.SendPacket(new Chat(OnlineAppearanceSync.Encode(new OnlineAppearanceData { Case = 1080002, DeckName = "Frogs" })));
        ben.Client.SendPacket(new UpdateDeck([.. Kestrel.Services.DeckStore.TryRead(new("", "Mine"))!.Main], []));
        ben.Client.Send(CtosMessage.HsReady);
        Until(() => RoomServant.players[1] is { ready: true });
        var seat = Lobby["seats"]![1]!;
        Assert.Equal("Ben Frogs 1080002 false false", $"{seat["name"]} {seat["deckName"]} {seat["deckCase"]} {seat["isHost"]} {Lobby["canStart"]}");

        Assert.True(MultiplayerService.SetReady(true));
        Until(() => (bool)Lobby["canStart"]!);
        Assert.False(MultiplayerService.SubmitDeck("", "Empty"));
        Assert.Equal("Mine", MultiplayerService.ConfiguredDeck.Name);

        MultiplayerService.StartDuel();
        Until(() =>
        {
            ben.Client.SendPacket(new HandResult(1));
            ben.Client.SendPacket(new TpResult(GoFirst: true));
            (game.Popup as UI.Popup.PopupYesOrNo)?.OnCancel();
            return game.Program.kelcore.showing && KelCore.turns > 0;
        });
        Assert.Equal(["Ben", "Duelist", "Spectator"], ((int[])[0, 1, 7]).Select(ChatPanel.GetPlayerName)); // chat counts from who went first
    }

    [Fact]
    public void An_observer_sees_no_seat_as_host_or_own()
    {
        remote.Start(0, new RoomOptions(), new ServerOptions());
        Enter("Ann", remote.Port);
        Enter(" ", remote.Port);
        Assert.True(MultiplayerService.Join(" 127.0.0.1 ", $" {remote.Port}"));
        Until(() => RoomServant.ObserverCount == 1);

        Assert.Equal("-1 0 []", $"{Lobby["selfSeat"]} {Lobby["hostPort"]} {Lobby["hostAddresses"]!.ToJsonString()}");
        Assert.Equal(
            ["Ann false false", "Duelist false false"],
            Lobby["seats"]!.AsArray().Select(seat => $"{seat!["name"]} {seat["isHost"]} {seat["isSelf"]}"));
        Assert.False(MultiplayerService.SetReady(true));
    }

    [Fact]
    public void A_join_that_fails_says_why_and_the_next_one_may_try()
    {
        remote.Start(0, new RoomOptions(), new ServerOptions());
        var port = $"{remote.Port}";
        Enter("Ann", remote.Port, "secret");
        Assert.False(MultiplayerService.Join("127.0.0.1", "65536"));
        Assert.False(MultiplayerService.Join(" ", port));
        Assert.True(MultiplayerService.Join("127.0.0.1", port));
        Until(() => game.Notices.Count == 3);
        remote.Stop();
        Assert.True(MultiplayerService.Join("127.0.0.1", port));
        Until(() => game.Notices.Count == 4);

        Assert.Equal(["Enter a port between 1 and 65535.", "Enter the host's address and port.", "Wrong password.", "Could not reach that host."],
            game.Notices);
        game.UntilOutside();
    }

    public void Dispose()
    {
        foreach (var guest in guests) guest.Close();
        remote.Dispose();
        game.Dispose();
    }

    private RoomLink Enter(string name, int port, string password = "")
    {
        var guest = new RoomLink(this, name, password, "");
        var isSeated = false;
        guest.Client.PacketReceived += _ => isSeated = true;
        guests.Add(guest);
        guest.Connect(IPAddress.Loopback, port);
        Until(() => isSeated);
        return guest;
    }

    private void Until(Func<bool> condition) => game.Until(() =>
    {
        foreach (var guest in guests) guest.Update();
        return condition();
    });
}
