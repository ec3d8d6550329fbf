namespace Corvane3.Rules;

/// <summary>What a continuous effect changes or forbids. Scripts know the same numbers.</summary>
internal enum Change
{
    None,
    SetBaseAttack = 130,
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

    /// <summary>How many tributes its normal summon costs. To set it costs what its level says.</summary>
    SetTributes,

    CannotBeNormalSummoned,
    CannotBeMaterial,

    /// <summary>It goes to another pile than the graveyard: the value is a location.</summary>
    GoesElsewhere,

    /// <summary>The same, but only from the field, and whatever pile it should go to.</summary>
    LeavesFieldTo,

    /// <summary>Effects of other cards do nothing to it, or only those of some cards.</summary>
    Unaffected,

    /// <summary>A trap or quick-play spell can be played from the hand, also in the other player's turn.</summary>
    PlayedFromHand,

    CannotBeSet,

    /// <summary>Its player takes no damage from its battles.</summary>
    SparesItsPlayer,

    /// <summary>A trap or quick-play spell can be used in the turn in which it was set, for the cost of the effect that allows it.</summary>
    UsableWhenSet,

    /// <summary>It also counts as the card with this code.</summary>
    SetCode,

    /// <summary>An equip card that only some monsters can wear. It leaves when its bearer is none of them any more.</summary>
    EquipsOnly,

    /// <summary>How many tributes it costs to set the card.</summary>
    SetTributesToSet,

    /// <summary>Its player may summon it the normal way without tributes.</summary>
    MaySkipTributes,

    /// <summary>Its links resolve whatever is chained to them, also while its other effects are negated.</summary>
    LinksCannotBeNegated = 172,

    /// <summary>Changes both pendulum scales.</summary>
    SetScale = 176,

    /// <summary>The rest of the list concerns players.</summary>
    ExtraNormalSummons = 180,
    CannotNormalSummon,
    CannotSpecialSummon,
    CannotActivate,
    CannotEnterBattlePhase,
    CannotBanish,

    /// <summary>Cards cannot be added from the deck to the hand, except by drawing.</summary>
    CannotSearch,

    CannotFlipSummon,
    SkipsTurn,
    HandLimit,
    NoBattleDamage,

    /// <summary>Both decks lie face-up with their bottom on top.</summary>
    ReversesDecks,
}
