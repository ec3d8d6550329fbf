namespace Corvane3.Duel.ArcanSharp;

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

    All = 0x7F,
    Count = 7,
}
