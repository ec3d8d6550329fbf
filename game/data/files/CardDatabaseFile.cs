namespace Corvane3.Data;

/// <summary>A card database that came with an expansion. Those inside archives are copied out to be read.</summary>
/// <param name="Source">The file of the expansion: the archive, or the database itself.</param>
/// <param name="IsTranslation">Then it only has the texts of cards that others bring, and changes nothing else of them.</param>
public sealed record CardDatabaseFile(string Path, string Source, bool IsPrerelease = false, bool IsTranslation = false);
