namespace Corvane3.Net;

/// <summary>A duelist in a room of the platform.</summary>
public sealed class QuillnetRoomUser
{
    public string? username { get; init; }
    public int position { get; init; }
}
