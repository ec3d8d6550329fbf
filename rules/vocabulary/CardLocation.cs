namespace ArcanSharp.KelWrapper.Enums;

/// <summary>Where cards lie. Several can be asked for at once.</summary>
[Flags]
public enum CardLocation
{
    Deck = 0x1,
    Hand = 0x2,
    MonsterZone = 0x4,
    SpellZone = 0x8,
    Grave = 0x10,
    Removed = 0x20,
    Extra = 0x40,
    Overlay = 0x80,
    Onfield = 0xC,
    FieldZone = 0x100,
    PendulumZone = 0x200,

    /// <summary>All spells and traps on the field: the spell zones, and traps that stand among the monsters.</summary>
    SpellTrap = 0x400,

    /// <summary>The client's own: the candidates of a card announcement.</summary>
    Search = 0x800,
}
