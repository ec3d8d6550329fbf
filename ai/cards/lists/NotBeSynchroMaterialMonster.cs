using System.Collections.Frozen;

namespace Auton.Game.AI.Enums;

/// <summary>Monsters that cannot be synchro material.</summary>
public static class NotBeSynchroMaterialMonster
{
    public static readonly FrozenSet<int> Codes =
    [
        1357146, 2992467, 9583383, 9929399, 10802915, 16366810, 17418745, 19353570, 20838380, 26082117,
        28674153, 40217358, 40817915, 47346782, 52182715, 54582424, 55501446, 61019812, 63193879, 63845230,
        70908596, 82340057, 85101097, 89774530, 90727556, 94656263,
    ];
}
