namespace Corvane3.Data;

/// <summary>A card database that came with an expansion. Those inside archives are copied out to be read.</summary>
public sealed record CardDatabaseFile(string Path, bool IsPrerelease = false);
