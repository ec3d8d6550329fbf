namespace Corvane3.Duel;

/// <summary>The kinds of action that a card offers, in the order of their buttons.</summary>
public enum ButtonType
{
    Select,
    Decide,
    Cancel,
    Activate,
    SetPendulum,
    Battle,
    ToAttackPosition,
    ToDefensePosition,
    SpSummon,
    Summon,
    PenSummon,
    SetSpell,
    SetMonster,
}
