using System.Runtime.InteropServices;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>What the rules need to know of a card. Native engines read the same 56 bytes, so the order of the fields is fixed.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct CardData
{
    public int Code;

    /// <summary>The code of the card this one counts as; 0 for none.</summary>
    public int Alias;

    /// <summary>Up to four series of 16 bits each, from the low end.</summary>
    public long Setcode;

    public CardType Type;

    /// <summary>Level, rank or link rating.</summary>
    public int Level;

    public CardAttribute Attribute;
    public CardRace Race;

    /// <summary>-2 stands for a printed "?".</summary>
    public int Attack;

    public int Defense;
    public int LScale;
    public int RScale;
    public CardLinkMarker LinkMarker;
    private readonly int padding;

    public readonly bool Is(CardType any) => (Type & any) != 0;

    /// <summary>Belongs to the extra deck.</summary>
    public readonly bool IsExtraCard => Is(CardType.Fusion | CardType.Synchro | CardType.Xyz | CardType.Link);
}
