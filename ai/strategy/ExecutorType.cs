namespace Auton.Game.AI;

/// <summary>What an entry of the action table decides.</summary>
public enum ExecutorType
{
    Summon = 0,
    SpSummon = 1,
    Repos = 2,
    MonsterSet = 3,
    SpellSet = 4,
    Activate = 5,

    /// <summary>Summon or set; <see cref="Executor.OnSelectMonsterSummonOrSet"/> says which.</summary>
    SummonOrSet = 6,

    GoToBattlePhase = 7,
    GoToMainPhase2 = 8,
    GoToEndPhase = 9,
    Surrender = 10,
}
