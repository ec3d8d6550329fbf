namespace Auton.Game;

/// <summary>Who sits where in the room, as one seat sees it.</summary>
public sealed class Room
{
    private const int Seats = 8;

    public bool IsHost { get; set; }
    public string?[] Names { get; } = new string?[Seats];
    public bool[] IsReady { get; } = new bool[Seats];

    /// <summary>The AI's own seat number; -1 before it has one.</summary>
    public int Position { get; set; } = -1;
}
