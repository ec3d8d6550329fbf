using Corvane3;

namespace Auton.Game.AI;

/// <summary>Flags of the zones in a zone prompt: bit n is zone n of the requested location.</summary>
public static class Zones
{
    public const int z0 = 0x1;
    public const int z1 = 0x2;
    public const int z2 = 0x4;
    public const int z3 = 0x8;
    public const int z4 = 0x10;
    public const int z5 = 0x20;
    public const int z6 = 0x40;

    public const int FieldZone = 0x20;
    public const int MonsterZones = 0x7F;
    public const int MainMonsterZones = 0x1F;
    public const int ExtraMonsterZones = 0x60;
    public const int SpellZones = 0x1F;
    public const int PendulumZones = 0x3;
    public const int LinkedZones = 0x10000;
    [Contract] public const int NotLinkedZones = 0x20000;
}
