namespace Corvane3.Tools.Content;

/// <summary>A mistake in a content file, with a message for its author.</summary>
public sealed record ContentException(string File, int Line, string Message)
{
    public override string ToString() => $"{File}:{Line}: error: {Message}";
}
