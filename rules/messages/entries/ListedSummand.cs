using System.Runtime.InteropServices;

namespace Corvane3.Rules.Messages;

/// <summary>A card whose level counts towards a sum. Some cards may count as either of two levels.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct ListedSummand(int Code, ShortPlace Place, int Value)
{
    private const int Whole = int.MinValue;

    public int First => Value < 0 ? Value & ~Whole : Value & 0xFFFF;

    public int Second => Value < 0 || Value >> 16 == 0 ? First : Value >> 16;

    public static int Either(int first, int second) => first | second << 16;
}
