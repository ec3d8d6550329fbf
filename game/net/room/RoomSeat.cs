using Corvane3.Net.FromServer;

namespace Corvane3.Net;

/// <summary>A position in a room: duel seat 0 to 3, or the observers'. Neither a side of the table nor an engine player.</summary>
public readonly record struct RoomSeat(int Number)
{
    public const int MaxDuelists = 4;

    public static RoomSeat Observer => new(TypeChange.Observer);

    public bool IsDuelist => Number is >= 0 and < MaxDuelists;
}
