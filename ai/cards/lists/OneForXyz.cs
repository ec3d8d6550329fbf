using System.Collections.Frozen;

namespace Auton.Game.AI.Enums;

/// <summary>Monsters that make an xyz summon on their own.</summary>
public static class OneForXyz
{
    public static readonly FrozenSet<int> Codes =
    [
        4145852, 4367330, 11510448, 14970113, 18963306, 20155904, 21050476, 31755044, 31801517, 38379052,
        41375811, 48905153, 58069384, 65889305, 74393852, 77150143, 78872731, 84013237, 85115440, 88177324,
        91284003, 91438674,
    ];
}
