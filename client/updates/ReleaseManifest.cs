namespace Corvane3;

/// <summary>What a release says of itself. Anything may be missing.</summary>
public sealed record ReleaseManifest
{
    public string? version { get; init; }
    [Contract] public string? changelog { get; init; }
    public ReleasePackage? full { get; init; }

    /// <summary>The package with only what has changed since its base version.</summary>
    public ReleasePackage? patch { get; init; }

    /// <summary>Files that the patch removes.</summary>
    public List<string>? deletions { get; init; }
}
