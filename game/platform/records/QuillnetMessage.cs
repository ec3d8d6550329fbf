namespace Corvane3.Net;

/// <summary>The reason that the sign-in service gives for a refusal.</summary>
public sealed class QuillnetMessage
{
    public string? message { get; init; }
}
