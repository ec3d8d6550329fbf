using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>An attack, from its declaration on.</summary>
/// <param name="Target">Null for a direct attack.</param>
/// <param name="IsSeen">The target was face-up.</param>
/// <param name="IsForced">The battle phase could not be left.</param>
internal sealed record Fight(int Player, Card Attacker, Card? Target, bool IsSeen, bool IsForced)
{
    /// <summary>Something was activated, or a card moved, before the battle.</summary>
    public bool IsDisturbed { get; set; }

    /// <summary>The values in the battle; null until there is one.</summary>
    public Battle? Battle { get; set; }

    /// <summary>Battle damage to each player.</summary>
    public int[] Damage { get; } = new int[2];
}
