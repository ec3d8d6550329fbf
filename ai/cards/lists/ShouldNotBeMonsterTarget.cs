using System.Collections.Frozen;

namespace Auton.Game.AI.Enums;

/// <summary>Cards that monster effects should not target.</summary>
public static class ShouldNotBeMonsterTarget
{
    public static readonly FrozenSet<int> Codes =
    [
        8540986, 10817524, 19801646, 31833038, 34695290, 37649320, 41147577, 53466722, 55863245, 58601383,
        61307542, 69815951, 98630720,
    ];
}
