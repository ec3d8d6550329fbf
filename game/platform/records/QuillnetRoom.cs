namespace Corvane3.Net;

/// <summary>A room on the platform's duel server.</summary>
public sealed class QuillnetRoom
{
    public string? id { get; init; }
    public string? title { get; init; }
    public QuillnetRoomUser?[]? users { get; init; }
    public QuillnetRoomOptions? options { get; init; }
    public string? arena { get; init; }

    /// <summary>Returns the name of a duelist; empty if the room has none.</summary>
    public string PlayerName(int index) => users?.ElementAtOrDefault(index)?.username ?? "";
}
