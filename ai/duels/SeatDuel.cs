using Auton.Game;
using Auton.Game.AI;
using Corvane3.Server;
using Room = Corvane3.Server.Room;

namespace Auton;

/// <summary>
/// AI seats play a duel in a room of their own, all on the calling thread and without waiting for anything. The same seeds
/// and decks give the same duel, whatever else runs beside it.
/// </summary>
public sealed class SeatDuel
{
    private readonly Room room;
    private readonly GameClient[] seats;
    private DuelReport? report;
    private int heard;

    /// <summary>Takes a seat for each in the room: two, or four for a tag duel.</summary>
    public SeatDuel(RoomOptions options, RoomSetup setup, AnswerGuard guard, params AutonInfo[] players)
    {
        room = new Room(options, setup);
        room.DuelFinished += finished => report = finished;
        seats = Array.ConvertAll(players, player => Seat(player, guard));
    }

    /// <summary>Plays until somebody has won. A failure of a seat leaves from here.</summary>
    public DuelReport Play()
    {
        foreach (var seat in seats) seat.Join(room);
        while (report == null) TickSeats();
        TickSeats(); // they have yet to hear of the end
        room.Close();
        return report;
    }

    /// <summary>Who answered for a seat, with its action table and missed answers. Valid after <see cref="Play"/>.</summary>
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
