using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

/// <summary>Cards that a player chose from a list.</summary>
/// <param name="Hint">What for, as in <see cref="Auton.Game.AI.HintMsg"/>.</param>
/// <param name="Instead">The cards that would have done in place of a chosen one.</param>
internal sealed record CardChoice(int Player, int Hint, IReadOnlyList<Card> Chosen, Func<Card, List<Card>> Instead);
