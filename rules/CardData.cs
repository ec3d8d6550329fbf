using System.Runtime.InteropServices;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>What the rules need to know of a card. Native engines read the same 56 bytes, so the order of the fields is fixed.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct CardData
{
    /// <summary>Codes of other prints of a card lie closer behind that of the first.</summary>
    internal const int MaxPrints = 10;

    public int Code;

    /// <summary>The code of the card this one counts as; 0 for none.</summary>
    public int Alias;

    /// <summary>The card's up to four series, as 16 bits each from the low end.</summary>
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

    /// <summary>True if the card is of the series, or of the asked part of it: the low 12 bits name a series, the rest its parts.</summary>
    public readonly bool BelongsTo(int series)
    {
        const int name = 0xFFF, parts = 0xF000;
        for (var left = (ulong)Setcode; left > 0; left >>= 16)
        {
            var own = (int)(left & 0xFFFF);
            if ((own & name) == (series & name) && (own & series & parts) == (series & parts)) return true;
        }
        return false;
    }

    /// <summary>Its text says more than what it is made of, so it needs a script. A Maximum monster may speak only of a mode that is not played.</summary>
    public readonly bool HasEffect => Is(CardType.Effect | CardType.Spell | CardType.Trap) && !Is(CardType.Token | CardType.Maximum);

    /// <summary>Belongs to the extra deck.</summary>
    public readonly bool IsExtraCard => Is(CardType.Fusion | CardType.Synchro | CardType.Xyz | CardType.Link);
}
