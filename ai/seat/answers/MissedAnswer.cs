namespace Auton.Game.AI;

/// <summary>An executor's answer that did not fit its prompt: a sign that the executor and a card's script disagree.</summary>
/// <param name="Card">The code of the card that the answer was given for; 0 if unknown.</param>
/// <param name="Hint">The purpose of the prompt, by its hint number; 0 if unknown.</param>
public readonly record struct MissedAnswer(int Card, MissKind Kind, int Hint = 0);
