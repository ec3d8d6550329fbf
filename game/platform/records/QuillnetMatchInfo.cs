namespace Corvane3.Net;

/// <summary>The room that the match service has opened for two players.</summary>
public sealed class QuillnetMatchInfo
{
    public string? address { get; init; }
    public int port { get; init; }
    public string? password { get; init; }
}
