namespace Corvane3.Tools.Content;

/// <summary>A character as its file in content/characters describes it.</summary>
internal sealed class CharacterEntry(string id, SourceLine source, BilingualText name)
{
    public string Id { get; } = id;

    public SourceLine Source { get; } = source;

    public BilingualText Name { get; } = name;

    public BilingualText Bio { get; set; } = BilingualText.Empty;

    /// <summary>The words that the portrait is painted from.</summary>
    public string[] Look { get; set; } = [];

    /// <summary>The last digits of the character's deck case and sleeve.</summary>
    public int House { get; set; }

    /// <summary>The id in the catalog of the character screen; null for a character who is not listed there.</summary>
    public string? Number { get; set; }

    /// <summary>House and look as the portrait painter's addresses have them.</summary>
    public string LookAddress => $"{House}/{string.Join('+', Look)}";

    /// <summary>The measured word that players read.</summary>
    public string Difficulty { get; set; } = "";

    /// <summary>How many of 1,000 duels the character wins against newcomers.</summary>
    public int Wins { get; set; }

    /// <summary>How well the scoring bot plays, where it plays for the character.</summary>
    public string Level { get; set; } = "normal";

    /// <summary>The executor that is the character's own; null when any will do.</summary>
    public string? Brain { get; set; }

    /// <summary>The scoring bot's settings, by name.</summary>
    public Dictionary<string, float> Knobs { get; } = [];

    /// <summary>Paths in the library, each with the AI deck that it is a copy of, or null for a deck that is there anyway.</summary>
    public List<(string Path, string? CopyOf, SourceLine Source)> Decks { get; } = [];

    /// <summary>Paths in the groups of tournaments, each a copy of the first deck.</summary>
    public List<string> CupDecks { get; } = [];
}
