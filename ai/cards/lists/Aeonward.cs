namespace Auton.Game.AI.Enums;

/// <summary>The Aeonwards, which leave the field by themselves in the standby phase.</summary>
public static class Aeonward
{
    public static readonly int[] Codes = [33015627, 6616912, 7733560, 28929131, 34137269, 60222213, 65314286, 74530899, 91712985, 92435533];
}
