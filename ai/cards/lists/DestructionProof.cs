using System.Collections.Frozen;

namespace Auton.Game.AI.Enums;

/// <summary>Cards that their own text protects from being destroyed by the opponent's effects.</summary>
public static class DestructionProof
{
    public static readonly FrozenSet<int> Codes =
    [
        217620, 4376659, 6616912, 7733560, 28929131, 33015627, 34137269, 34408491, 37818794, 40908371,
        42632209, 55410871, 60222213, 65314286, 74530899, 75452921, 86221741, 91712985, 92435533, 93860227,
    ];
}
