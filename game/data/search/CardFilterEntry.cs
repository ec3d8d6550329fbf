namespace Corvane3.Data;

/// <summary>The places in a search filter's list of numbers. The first ones hold masks, the others limits.</summary>
public enum CardFilterEntry
{
    Kind,
    Attribute,
    SpellTrap,
    Race,
    MonsterKind,
    Limit,
    Pool,
    Category,
    Rarity,
    Cutin,
    Video,
    OverFrame,
    LinkMarkers,
    LevelFrom,
    LevelTo,
    AttackFrom,
    AttackTo,
    DefenceFrom,
    DefenceTo,
    ScaleFrom,
    ScaleTo,
    CreditFrom,
    CreditTo,
    YearFrom,
    YearTo,
}
