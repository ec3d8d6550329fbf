namespace Corvane3.Rules.Messages;

/// <summary>What a player can do in a main phase, in the order of the lists in <see cref="SelectIdleCmd"/>.</summary>
public enum IdleCommand
{
    Summon,
    SpecialSummon,
    ChangePosition,
    SetMonster,
    SetSpell,
    Activate,
    EnterBattlePhase,
    EndTurn,
    ShuffleHand,
}
