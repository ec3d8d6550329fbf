namespace Corvane3.Rules;

/// <summary>What can happen in a duel that effects react to.</summary>
internal enum DuelEvent
{
    /// <summary>Nothing in particular: the effect can be used whenever its kind allows.</summary>
    None,

    PhaseBegins,
    Drawn,

    /// <summary>A summon is declared and can still be negated.</summary>
    Summoning,

    NormalSummoned,
    FlipSummoned,
    SpecialSummoned,
    MonsterSet,
    SpellSet,
    PositionChanged,

    /// <summary>A face-down monster was turned face-up, by whatever means.</summary>
    Flipped,

    Destroyed,
    DestroyedByBattle,

    /// <summary>The cards are those that destroyed a monster in battle.</summary>
    DestroyedInBattle,

    LeftField,
    SentToGrave,
    SentToHand,
    SentToDeck,
    Banished,
    Discarded,
    Released,
    UsedAsMaterial,
    BecameTarget,
    ControlChanged,
    Equipped,
    CounterAdded,
    CounterRemoved,
    AttackDeclared,
    DamageStepBegins,
    DamageCalculating,

    /// <summary>Damage is dealt and losers are known, but still lie on the field.</summary>
    DamageCalculated,

    DamageStepEnds,
    BattleDamage,
    Damaged,
    Recovered,
    LifePaid,

    /// <summary>An effect was activated: the cards are the activated one.</summary>
    Chaining,

    /// <summary>A link is over, negated or not: the cards are its card, the value is its number.</summary>
    ChainSolved,

    /// <summary>The same just before it resolves.</summary>
    ChainSolving,

    /// <summary>A card's lasting target has left the field. The cards are those that had it as their target.</summary>
    TargetLeft,

    /// <summary>Like <see cref="ChainSolved"/>, but only if the effect was carried out.</summary>
    EffectResolved,
}
