namespace Corvane3.Tools.Content;

/// <summary>Where something stands in the content files.</summary>
public readonly record struct SourceLine(string File, int Number)
{
    public ContentException Problem(string message) => new(File, Number, message);
}
