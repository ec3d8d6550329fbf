namespace Auton.Game.AI;

/// <summary>The kind of action that a row of the action table decides.</summary>
public enum ExecutorType
{
    Summon = 0,
    SpSummon = 1,
    Repos = 2,
    MonsterSet = 3,
    SpellSet = 4,
    Activate = 5,

    /// <summary>Summons or sets the monster, as <see cref="Executor.OnSelectMonsterSummonOrSet"/> decides.</summary>
    SummonOrSet = 6,

    GoToBattlePhase = 7,
    GoToMainPhase2 = 8,
    GoToEndPhase = 9,
    Surrender = 10,
}
