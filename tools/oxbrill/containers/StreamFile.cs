namespace Oxbrill;

/// <summary>One file taken out of a container. Whoever holds the container's list owns the stream.</summary>
public sealed record StreamFile(string path, Stream stream)
{
    public string fileName { get; } = ImportHelper.PlainName(path);
}
