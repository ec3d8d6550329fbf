namespace Corvane3.Net;

/// <summary>The reply of the user record service.</summary>
public sealed class QuillnetRoomUserInfo
{
    public QuillnetUserInfo? user { get; init; }
}
