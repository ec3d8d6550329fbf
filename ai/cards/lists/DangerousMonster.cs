using System.Collections.Frozen;

namespace Auton.Game.AI.Enums;

/// <summary>Monsters that are better not attacked.</summary>
public static class DangerousMonster
{
    public static readonly FrozenSet<int> Codes =
    [
        4779091, 6616912, 7622360, 7733560, 8445808, 20366274, 28929131, 29552709, 31764700, 33015627,
        34137269, 47172959, 54366836, 57566760, 60222213, 63845230, 65314286, 67547370, 74530899, 75771170,
        78371393, 81260679, 91712985, 92435533, 97403510,
    ];
}
