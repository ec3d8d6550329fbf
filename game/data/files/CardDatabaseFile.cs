namespace Corvane3.Data;

/// <summary>A card database that came with an expansion. Those inside archives are copied out to be read.</summary>
/// <param name="Source">The file of the expansion: the archive, or the database itself.</param>
public sealed record CardDatabaseFile(string Path, string Source, bool IsPrerelease = false);
