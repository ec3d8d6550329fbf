using Auton.Game;
using Auton.Game.AI;
using Corvane3.Server;
using Room = Corvane3.Server.Room;

namespace Auton;

/// <summary>
/// A duel between AI seats in a room of their own, on the calling thread and without delays. The same seeds and decks give the same duel, whatever else
/// runs at the same time.
/// </summary>
public sealed class SeatDuel
{
    private readonly Room room;
    private readonly GameClient[] seats;
    private DuelReport? report;
    private int heard;

    /// <summary>Creates a duel with one AI for each seat: two, or four for a tag duel.</summary>
    public SeatDuel(RoomOptions options, RoomSetup setup, AnswerGuard guard, params AutonInfo[] players)
    {
        room = new Room(options, setup);
        room.DuelFinished += finished => report = finished;
        seats = Array.ConvertAll(players, player => Seat(player, guard));
    }

    /// <summary>Plays until somebody has won. Throws if a seat fails.</summary>
    public DuelReport Play()
    {
        foreach (var seat in seats) seat.Join(room);
        while (report == null) TickSeats();
        TickSeats(); // they have yet to hear of the end
        room.Close();
        return report;
    }

    /// <summary>The <see cref="GameAI"/> of a seat, with its action table and missed answers. Valid after <see cref="Play"/>.</summary>
    public GameAI AIOf(int seat) => seats[seat].AI ?? throw new InvalidOperationException("The duel has not been played yet.");

    private void TickSeats()
    {
        var packets = heard;
        foreach (var seat in seats) seat.Tick();
        if (report == null && heard == packets) throw new InvalidOperationException("The duel stands still: no seat has anything to say.");
    }

    private GameClient Seat(AutonInfo info, AnswerGuard guard)
    {
        var seat = new GameClient(info) { Guard = guard };
        seat.Connection.PacketReceived += _ => heard++;
        return seat;
    }
}
