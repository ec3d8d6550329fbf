using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>
/// When something can come in between: a link is about to resolve, monsters are about to fight, or a phase begins for which something was promised.
/// Cards are known by their numbers.
/// </summary>
internal sealed class Occasion
{
    public required DuelEvent Moment { get; init; }

    public required string Name { get; init; }

    /// <summary>Whose effect it is, or who attacks; -1 for a phase.</summary>
    public int Card { get; init; } = -1;

    public int[] Targets { get; init; } = [];

    /// <summary>The link comes from a spell or trap that has to stay for it.</summary>
    public bool NeedsItsCard { get; init; }

    /// <summary>The cards that the link or phase moved, turned or changed, or that fell in the battle.</summary>
    public int[] Touched { get; set; } = [];

    /// <summary>The number of monsters that the link summoned at once.</summary>
    public int Summoned { get; set; }

    /// <summary>Somebody chose cards while it resolved.</summary>
    public bool HasChosen { get; set; }

    /// <summary>It was negated, or nothing came in between after all.</summary>
    public bool IsUnclear { get; set; }

    /// <summary>A target was turned face-down, and could not be chosen any more.</summary>
    public bool HasLostTurned { get; set; }

    /// <summary>Who attacks or is attacked has gone, or changed sides before the fight.</summary>
    public bool HasLostFighter { get; set; }

    /// <summary>The monsters have fought after it.</summary>
    public bool HasFought { get; set; }

    /// <summary>The cards that it is about.</summary>
    public int[] Concerned => Moment == DuelEvent.PhaseBegins ? Touched : [.. Targets.Concat(Touched).Append(Card).Distinct()];
}
