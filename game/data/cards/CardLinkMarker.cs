namespace Corvane3.Duel.ArcanSharp;

/// <summary>The arrows of a link monster on a grid of three by three; the middle (0x10) is never one.</summary>
[Flags]
public enum CardLinkMarker
{
    BottomLeft = 0x1,
    Bottom = 0x2,
    BottomRight = 0x4,
    Left = 0x8,
    Right = 0x20,
    TopLeft = 0x40,
    Top = 0x80,
    TopRight = 0x100,
}
