using System.Text.Json.Serialization;

namespace Kestrel.Characters;

/// <summary>A deck of the library that a character owns.</summary>
[JsonConverter(typeof(DeckRefConverter))]
public sealed class DeckRef
{
    /// <summary>"group/name" or "name".</summary>
    public string? path;

    /// <summary>Replaces the character's own brain for this deck.</summary>
    public BrainConfig? brain;
}
