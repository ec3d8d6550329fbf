using Auton.Game;

namespace Kestrel.Bot;

/// <summary>One monster as the scoring bot rates it.</summary>
/// <param name="Card">The card; null for a monster that a simulation added.</param>
/// <param name="Threat">How dangerous the monster is beyond its attack and defense, from 0 to 1.</param>
public readonly record struct MonsterView(ClientCard? Card, int Atk, int Def, bool AttackPos, bool FaceUp = true, bool Known = true, float Threat = 0)
{
    public int Power => AttackPos ? Atk : Def;

    public bool CanAttack => FaceUp && AttackPos;

    public static MonsterView Of(ClientCard card, int unknownPower) => !card.IsKnown()
        ? new(card, unknownPower, unknownPower, card.IsAttack(), card.IsFaceup(), Known: false)
        : new(card, card.Attack, card.Defense, card.IsAttack(), card.IsFaceup(), Threat: card.IsDisabled() ? 0 : BoardEvaluator.ThreatOf(card));
}
