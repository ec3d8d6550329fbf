using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>One attack in a told duel, from the order to what is left of both sides.</summary>
internal sealed class Fight
{
    public required string Attacker { get; init; }

    /// <summary>The attacked monster; null for a direct attack.</summary>
    public string? Target { get; set; }

    public CardPlace TargetPlace { get; init; }

    public required string Opponent { get; init; }

    /// <summary>True if the attack led to a battle: nothing stopped it, and no monster left before.</summary>
    public bool TookPlace { get; set; }

    public bool AttackerFalls { get; set; }

    public bool TargetFalls { get; set; }

    /// <summary>Who lost life points, and what they have left.</summary>
    public (string Player, int Left)? Hurt { get; set; }

    public override string ToString()
    {
        if (!TookPlace) return $"{Attacker} does not get to strike at {Target ?? Opponent}";
        if (Hurt is not { } hurt) return Outcome();
        return Target == null ? $"{Attacker} brings {Opponent} down to {hurt.Left}" : $"{Outcome()}, and {hurt.Player} is down to {hurt.Left}";
    }

    private string Outcome()
    {
        if (Target == null) return $"{Attacker} strikes at {Opponent} in vain";
        if (AttackerFalls) return TargetFalls ? $"{Attacker} and {Target} bring each other down" : $"{Attacker} falls before {Target}";
        // The last blow ends the duel before anybody falls.
        return TargetFalls || Hurt?.Player == Opponent ? $"{Attacker} beats {Target}" : $"{Attacker} cannot break {Target}";
    }
}
