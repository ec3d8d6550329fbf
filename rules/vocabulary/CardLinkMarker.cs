namespace ArcanSharp.KelWrapper.Enums;

/// <summary>The directions a link monster points to.</summary>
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
