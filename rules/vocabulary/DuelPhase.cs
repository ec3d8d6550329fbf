namespace ArcanSharp.KelWrapper.Enums;

/// <summary>The phases and steps of a turn.</summary>
[Flags]
public enum DuelPhase
{
    Draw = 0x1,
    Standby = 0x2,
    Main1 = 0x4,
    BattleStart = 0x8,
    BattleStep = 0x10,
    Damage = 0x20,
    DamageCal = 0x40,
    Battle = 0x80,
    Main2 = 0x100,
    End = 0x200,
}
