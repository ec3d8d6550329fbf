namespace Corvane3.Net;

/// <summary>A user of the platform. The reply also carries a password hash and other private data, which stay unread.</summary>
public sealed class QuillnetUserInfo
{
    public int id { get; init; }
    public string username { get; init; } = "";
    public string? name { get; init; }
    public string? avatar { get; init; }
}
