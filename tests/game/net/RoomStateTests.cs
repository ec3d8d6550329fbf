using ArcanSharp.Network.Enums;
using Corvane3.Net;
using Corvane3.Net.FromServer;

namespace Corvane3.Tests.Game;

public sealed class RoomStateTests
{
    [Theory]
    [InlineData(0x19, "Ann Ben+(Frogs) - - 0")]
    [InlineData(0x13, "Ann - - Ben(Frogs) 0")]
    [InlineData(0x11, "Ann Ben(Frogs) - - 0")]
    [InlineData(0x08, "- Ben(Frogs) - - 1")]
    [InlineData(0x1B, "Ann - - - 0")]
    [InlineData(0x29, "Ann Ben(Frogs) - - 0")] // an empty seat
    [InlineData(0x48, "Ann Ben(Frogs) - - 0")]
    [InlineData(0x1C, "Ann Ben(Frogs) - - 0")]
    public void A_seat_change_leaves(int change, string expected)
    {
        var room = new RoomState();
        room.Apply(new HsPlayerEnter("Ann", 0));
        room.Apply(new HsPlayerEnter("Ben", 5)); // only the low bits count
        room.SetAppearance(new RoomSeat(1), new OnlineAppearanceData { DeckName = "Frogs" });
        room.Apply(new HsPlayerChange(change >> 4, (PlayerChange)(change & 0xF)));
        Assert.Equal(expected, $"{string.Join(' ', room.Players.Take(4).Select(Describe))} {room.ObserverCount}");

        static string Describe(RoomPlayer? player) =>
            player is null ? "-" : player.name + (player.ready ? "+" : "") + (player.Appearance is { } look ? $"({look.DeckName})" : "");
    }

    [Fact]
    public void Whoever_gets_another_seat_has_to_be_ready_anew()
    {
        var room = new RoomState();
        room.Apply(new HsPlayerEnter("Ann", 0));
        room.Apply(new HsPlayerChange(0, PlayerChange.Ready));
        room.Apply(new TypeChange(0, IsHost: true));
        Assert.False(room.Players[0]!.ready);
    }

    [Theory]
    [InlineData(0, 0, "0 - 1 -")]
    [InlineData(1, 1, "1 - 0 -")]
    [InlineData(0, 7, "0 - 1 -")]
    [InlineData(2, 1, "0 1 2 3")]
    [InlineData(2, 3, "2 3 0 1")]
    [InlineData(2, 7, "0 1 2 3")]
    public void The_own_team_is_the_near_side(int mode, int self, string expected)
    {
        var room = new RoomState();
        room.Apply(new JoinGame { Mode = mode });
        room.Apply(new TypeChange(self, IsHost: false));
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 4).Select(i => room.TeamSeat(i / 2, i % 2)?.Number.ToString() ?? "-")));
    }
}
