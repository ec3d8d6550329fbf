using System.Collections.Frozen;

namespace Auton.Game.AI.Enums;

/// <summary>Monsters that no battle destroys while the AI controls them.</summary>
public static class InvincibleBotMonster
{
    public static readonly FrozenSet<int> Codes =
    [
        4779091, 6616912, 7622360, 7733560, 28929131, 29552709, 30860696, 31764700, 32453837, 33015627,
        34137269, 40221691, 40227329, 54366836, 57566760, 60222213, 65314286, 67508932, 69031175, 74530899,
        75771170, 77205367, 81260679, 84988419, 91712985, 92435533, 97403510,
    ];
}
