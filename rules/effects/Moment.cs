namespace Corvane3.Rules;

/// <summary>The system texts that name a point of the turn in a hint.</summary>
internal enum Moment
{
    /// <summary>No hint: the last message names the moment better, with its card.</summary>
    None = 0,
    DrawPhase = 20,
    StandbyPhase = 21,
    MainPhaseEnds = 22,
    MainPhase = 23,
    AttackIsOver = 24,
    BattlePhaseEnds = 25,
    EndPhase = 26,
    ChainEnded = 27,
    BattlePhaseBegins = 28,
    DamageStep = 40,
    DamageCalculation = 42,
    Summoned = 1604,
    SpecialSummoned = 1606,
    FlipSummoned = 1608,
}
