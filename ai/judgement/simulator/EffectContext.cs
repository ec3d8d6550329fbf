using Auton.Game;

namespace Kestrel.Bot;

/// <summary>The situation in which an effect is simulated.</summary>
/// <param name="Source">The card whose effect it is.</param>
/// <param name="Attacker">The enemy monster whose attack is pending.</param>
/// <param name="Defender">The bot's monster under that attack; null for a direct attack.</param>
/// <param name="EnemyChainCard">The enemy card that the effect responds to.</param>
public sealed record EffectContext(
    ClientCard? Source = null, ClientCard? Target = null, ClientCard? Attacker = null, ClientCard? Defender = null, ClientCard? EnemyChainCard = null);
