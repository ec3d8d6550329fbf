using Auton.Game;

namespace Kestrel.Bot;

/// <summary>One monster as the scoring bot weighs it.</summary>
/// <param name="Card">Null for a monster that a simulation added.</param>
/// <param name="Threat">From 0 to 1: how much of a problem it is beyond its values.</param>
public readonly record struct MonsterView(ClientCard? Card, int Atk, int Def, bool AttackPos, bool FaceUp = true, bool Known = true, float Threat = 0)
{
    public int Power => AttackPos ? Atk : Def;

    public bool CanAttack => FaceUp && AttackPos;

    public static MonsterView Of(ClientCard card, int unknownPower) => card.Id == 0
        ? new(card, unknownPower, unknownPower, card.IsAttack(), card.IsFaceup(), Known: false)
        : new(card, card.Attack, card.Defense, card.IsAttack(), card.IsFaceup(), Threat: card.IsDisabled() ? 0 : BoardEvaluator.ThreatOf(card));
}
