using System.Collections.Frozen;

namespace Auton.Game.AI.Enums;

/// <summary>Cards that spells and traps should not target.</summary>
public static class ShouldNotBeSpellTrapTarget
{
    public static readonly FrozenSet<int> Codes =
    [
        27279764, 40061558, 44968687, 51788412, 95209656,
    ];
}
