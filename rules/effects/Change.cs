namespace Corvane3.Rules;

/// <summary>What a continuous effect changes or forbids.</summary>
internal enum Change
{
    None,
    SetBaseAttack,
    SetBaseDefence,
    SetAttack,
    SetDefence,
    AddAttack,
    AddDefence,
    SetLevel,
    AddLevel,
    SetAttribute,
    SetRace,
    AddType,
    CannotAttack,
    CannotAttackDirectly,
    CanAttackDirectly,
    CannotBeAttacked,
    CannotChangePosition,
    CannotBeDestroyedByBattle,
    CannotBeDestroyedByEffect,
    CannotBeTarget,
    CannotBeReleased,
    EffectsNegated,

    /// <summary>Something else happens instead: the effect's operation, with the card as its target.</summary>
    ReplacesDestruction,

    PiercesDefence,
    ExtraAttacks,
    CountsAsTwoTributes,

    /// <summary>The rest of the list concerns players.</summary>
    ExtraNormalSummons,
    CannotNormalSummon,
    CannotSpecialSummon,
    CannotActivate,
    CannotEnterBattlePhase,
    SkipsTurn,
    HandLimit,
    NoBattleDamage,
}
