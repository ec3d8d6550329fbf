using ArcanSharp.Network.Enums;
using Corvane3.Net.FromServer;
using Corvane3.Server;

namespace Corvane3.Net;

/// <summary>A room as a client knows it: settings, seats and their players, kept up to date from the server's packets.</summary>
public sealed class RoomState
{
    private readonly RoomPlayer?[] players = new RoomPlayer?[RoomSeat.Observer.Number + 1];

    public JoinGame Settings { get; private set; } = new() { StartLp = 8000, TimeLimit = 180 };

    public RoomSeat Self { get; private set; }

    public bool IsHost { get; private set; }

    public int ObserverCount { get; set; }

    /// <summary>The players by seat number; null for an empty seat.</summary>
    public IReadOnlyList<RoomPlayer?> Players => players;

    public bool IsTag => Settings.Mode == (int)RoomMode.Tag;

    public int SeatCount => 2 * TeamSize;

    public bool IsFull => players.Take(SeatCount).All(player => player is not null);

    public bool AllReady => players.Take(SeatCount).All(player => player is { ready: true });

    /// <summary>Observers look from the first team's side.</summary>
    public bool IsInFirstTeam => !Self.IsDuelist || Self.Number < TeamSize;

    public int TeamSize => IsTag ? 2 : 1;

    public RoomPlayer? this[RoomSeat seat] => seat.IsDuelist ? players[seat.Number] : null;

    /// <summary>The seat of a member of the near side (0) or the far side (1); null if there is no such member.</summary>
    public RoomSeat? TeamSeat(int side, int member)
    {
        if (side is not (0 or 1) || (member & 1) >= TeamSize) return null;
        return new RoomSeat((IsInFirstTeam ? side : 1 - side) * TeamSize + (member & 1));
    }

    /// <summary>Applies the settings of a joined room. The player's own seat and the observer count stay: the server sends them next.</summary>
    public void Apply(JoinGame settings)
    {
        Settings = settings;
        Array.Clear(players);
    }

    public void Apply(TypeChange own)
    {
        (Self, IsHost) = (new RoomSeat(own.Seat), own.IsHost);
        SetReady(Self, false);
    }

    public void Apply(HsPlayerEnter player) => players[player.Seat % RoomSeat.MaxDuelists] = new RoomPlayer(player.Name);

    public void Apply(HsPlayerChange change)
    {
        var seat = new RoomSeat(change.Seat);
        if (!seat.IsDuelist) return;
        switch (change.Change)
        {
            case < PlayerChange.Observe:
                (players[seat.Number], players[(int)change.Change]) = (null, this[seat]);
                break;
            case PlayerChange.Observe:
                players[seat.Number] = null;
                ObserverCount++;
                break;
            case PlayerChange.Ready or PlayerChange.NotReady:
                SetReady(seat, change.Change == PlayerChange.Ready);
                break;
            case PlayerChange.Leave:
                players[seat.Number] = null;
                break;
        }
    }

    /// <summary>Returns false for an empty seat and for observers.</summary>
    public bool SetAppearance(RoomSeat seat, OnlineAppearanceData? appearance)
    {
        if (this[seat] is not { } player) return false;
        players[seat.Number] = player with { Appearance = appearance };
        return true;
    }

    private void SetReady(RoomSeat seat, bool isReady)
    {
        if (this[seat] is { } player) players[seat.Number] = player with { ready = isReady };
    }
}
