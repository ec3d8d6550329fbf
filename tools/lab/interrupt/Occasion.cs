namespace Corvane3.Tools.Lab;

/// <summary>When something can come in between: a link is about to resolve, or monsters are about to fight. Cards are known by their numbers.</summary>
internal sealed class Occasion
{
    public required string Name { get; init; }

    /// <summary>Whose effect it is, or who attacks.</summary>
    public required int Card { get; init; }

    public required int[] Targets { get; init; }

    /// <summary>The link comes from a spell or trap that has to stay for it.</summary>
    public bool NeedsItsCard { get; init; }

    /// <summary>The cards that the link moved, turned or changed.</summary>
    public int[] Touched { get; set; } = [];

    /// <summary>Somebody chose cards while it resolved.</summary>
    public bool HasChosen { get; set; }

    /// <summary>It was negated, or nothing came in between after all.</summary>
    public bool IsUnclear { get; set; }

    /// <summary>A target was turned face-down, and could not be chosen any more.</summary>
    public bool HasLostTurned { get; set; }
}
