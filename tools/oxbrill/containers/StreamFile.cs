namespace Oxbrill;

/// <summary>One file taken out of a container. The owner of the container's list disposes the stream.</summary>
public sealed record StreamFile(string path, Stream stream)
{
    public string fileName { get; } = ImportHelper.PlainName(path);
}
