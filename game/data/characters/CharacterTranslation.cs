namespace Kestrel.Characters;

/// <summary>A character's name and biography in one language.</summary>
public sealed record CharacterTranslation(string? name, string? bio);
