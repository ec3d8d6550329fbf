namespace ArcanSharp.KelWrapper.Enums;

/// <summary>How a card lies: face-up or face-down, upright or turned.</summary>
[Flags]
public enum CardPosition
{
    FaceUpAttack = 0x1,
    FaceDownAttack = 0x2,
    FaceUpDefence = 0x4,
    FaceDownDefence = 0x8,
    FaceUp = 0x5,
    FaceDown = 0xA,
    Attack = 0x3,
    Defence = 0xC,
}
