namespace Corvane3;

/// <summary>A file of a release.</summary>
public sealed record ReleasePackage
{
    public string? name { get; init; }
    public string? baseVersion { get; init; }
    public long size { get; init; }
    public string? sha256 { get; init; }
}
