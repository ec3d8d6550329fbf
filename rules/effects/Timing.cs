namespace Corvane3.Rules;

/// <summary>What just happened, as chain prompts tell it.</summary>
[Flags]
internal enum Timing
{
    None = 0,
    DrawPhase = 0x1,
    StandbyPhase = 0x2,
    MainPhaseEnds = 0x4,
    BattlePhaseBegins = 0x8,
    BattlePhaseEnds = 0x10,
    EndPhase = 0x20,
    Summoned = 0x40,
    SpecialSummoned = 0x80,
    FlipSummoned = 0x100,
    MonsterSet = 0x200,
    SpellSet = 0x400,
    PositionChanged = 0x800,
    Attack = 0x1000,
    DamageStep = 0x2000,
    DamageCalculation = 0x4000,
    ChainEnded = 0x8000,
    Drawn = 0x10000,
    Damaged = 0x20000,
    Recovered = 0x40000,
    Destroyed = 0x80000,
    Banished = 0x100000,
    ToHand = 0x200000,
    ToDeck = 0x400000,
    ToGrave = 0x800000,
}
