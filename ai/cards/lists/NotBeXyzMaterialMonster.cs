using System.Collections.Frozen;

namespace Auton.Game.AI.Enums;

/// <summary>Monsters that cannot be xyz material.</summary>
public static class NotBeXyzMaterialMonster
{
    public static readonly FrozenSet<int> Codes =
    [
        2992467, 16366810, 40217358, 47346782, 52182715, 61019812, 63845230, 85101097,
    ];
}
