namespace Corvane3.Server;

public enum RoomMode
{
    Single = 0,

    /// <summary>A match: best of three, with side decks.</summary>
    Match = 1,

    /// <summary>Two against two.</summary>
    Tag = 2,
}
