namespace Corvane3.Rules;

/// <summary>What a card has done or suffered where it lies. All but <see cref="Lasting"/> ends when it leaves the field.</summary>
[Flags]
internal enum CardStatus
{
    None = 0,

    /// <summary>Its effects are negated. Players are told this bit.</summary>
    Disabled = 0x1,

    /// <summary>It was summoned the way its card asks for, so it may be revived later. Players are told this bit.</summary>
    ProperlySummoned = 0x8,

    ChangedPosition = 0x10,

    /// <summary>It lies in its zone, but its summon can still be negated. Then it was never on the field.</summary>
    IsBeingSummoned = 0x20,

    /// <summary>Lost its battle and goes to the graveyard when the damage step ends.</summary>
    LostBattle = 0x80,

    NormalSummoned = 0x200,
    SpecialSummoned = 0x400,
    FlipSummoned = 0x800,

    /// <summary>An activated spell or trap that goes to the graveyard when the chain has ended.</summary>
    Spent = 0x1000,

    /// <summary>A pendulum monster that serves as a scale.</summary>
    IsScale = 0x2000,

    /// <summary>It can be revived only after a summon of the way its card asks for.</summary>
    NeedsProperSummon = 0x4000,

    /// <summary>A gemini monster that was summoned once more on the field, and has its effects.</summary>
    SummonedAgain = 0x8000,

    /// <summary>The card is being destroyed, so it cannot be used up to save another one.</summary>
    Doomed = 0x10000,

    /// <summary>It attacks or is attacked, and has not left the field since.</summary>
    Fights = 0x40000,

    /// <summary>Its summon, which can be a flip summon, is declared and can still be negated. Its effects do not work yet.</summary>
    IsDeclared = 0x80000,

    /// <summary>A spell or trap whose activation has not resolved yet. What it does while it stays on the field begins only then.</summary>
    BeingPlayed = 0x20000,

    /// <summary>A spell or trap whose activation was negated. It was never on the field.</summary>
    PlayedInVain = 0x100000,

    NeverOnField = IsBeingSummoned | PlayedInVain,

    /// <summary>It lies open in its zone, but works only later.</summary>
    Unready = IsDeclared | BeingPlayed,

    /// <summary>An effect keeps it from attacking. Players are told this bit, which is the highest since other rules libraries use those below.</summary>
    CannotAttack = int.MinValue,

    /// <summary>What a card does not forget when it leaves the field.</summary>
    Lasting = ProperlySummoned | NeedsProperSummon,

    EndsFaceDown = Disabled | NormalSummoned | SpecialSummoned | FlipSummoned | SummonedAgain | BeingPlayed | PlayedInVain,
}
