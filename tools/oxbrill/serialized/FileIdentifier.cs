namespace Oxbrill;

/// <summary>Another serialized file that references point into.</summary>
public sealed record FileIdentifier(Guid guid, int type, string pathName)
{
    public string fileName { get; } = ImportHelper.PlainName(pathName);
}
