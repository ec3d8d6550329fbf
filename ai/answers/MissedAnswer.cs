namespace Auton.Game.AI;

/// <summary>An answer that did not meet its prompt: a sign that an executor and a card's script disagree.</summary>
/// <param name="Card">The code of the card that the answer was given for; 0 when unknown.</param>
/// <param name="Hint">What the prompt was for; 0 without one.</param>
public readonly record struct MissedAnswer(int Card, MissKind Kind, int Hint = 0);
