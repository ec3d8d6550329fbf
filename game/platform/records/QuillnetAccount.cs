namespace Corvane3.Net;

/// <summary>A signed-in user with the token.</summary>
public sealed class QuillnetAccount
{
    public QuillnetUserInfo user { get; init; } = new();
    public string token { get; init; } = "";
}
