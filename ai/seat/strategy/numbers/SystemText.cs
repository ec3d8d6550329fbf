namespace Auton.Game.AI;

/// <summary>Ids of the rules' own texts, as used in options, yes/no prompts and activations.</summary>
public static class SystemText
{
    public const int ReplaceDestruction = 96;
    public const int SpecialSummon = 1152;
    public const int SetCard = 1153;
    public const int ActivatePendulum = 1160;
    public const int AddToHand = 1190;
}
