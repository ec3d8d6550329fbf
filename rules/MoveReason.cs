namespace Corvane3.Rules;

/// <summary>Why a card moved. Animations, voices and the duel's log choose by these bits, so every move has all that apply.</summary>
[Flags]
public enum MoveReason
{
    None = 0,
    Destroy = 0x1,
    Release = 0x2,
    Temporary = 0x4,
    Material = 0x8,
    Summon = 0x10,
    Battle = 0x20,
    Effect = 0x40,
    Cost = 0x80,
    Adjust = 0x100,
    LostTarget = 0x200,
    Rule = 0x400,
    SpSummon = 0x800,
    SummonNegated = 0x1000,
    Flip = 0x2000,
    Discard = 0x4000,
    DamageByRecovery = 0x8000,
    RecoveryByDamage = 0x10000,
    Return = 0x20000,
    Fusion = 0x40000,
    Synchro = 0x80000,
    Ritual = 0x100000,
    Xyz = 0x200000,
    Pendulum = 0x400000,
    Replace = 0x1000000,
    Draw = 0x2000000,
    Redirect = 0x4000000,
    Reveal = 0x8000000,
    Link = 0x10000000,

    /// <summary>How a monster was special summoned from the extra deck, or by ritual or pendulum.</summary>
    SummonKinds = Fusion | Synchro | Ritual | Xyz | Pendulum | Link,
}
