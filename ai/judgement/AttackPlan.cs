using Auton.Game;

namespace Kestrel.Bot;

/// <summary>The predicted outcome of one attack.</summary>
/// <param name="Defender">The target; null for a direct attack.</param>
/// <param name="Delta">How much it adds to the score of the board.</param>
internal sealed record AttackPlan(ClientCard Attacker, ClientCard? Defender, BattleOutcome Outcome, float Delta)
{
    public string Label => $"{Attacker.Label()} -> {Defender?.Label() ?? "direct"} ({Outcome})";
}
