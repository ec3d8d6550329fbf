namespace ArcanSharp.KelWrapper.Enums;

/// <summary>The attribute of a monster.</summary>
[Flags]
public enum CardAttribute
{
    Earth = 0x1,
    Water = 0x2,
    Fire = 0x4,
    Wind = 0x8,
    Light = 0x10,
    Dark = 0x20,
    Divine = 0x40,
}
