namespace Corvane3.Server;

/// <summary>What is wrong with a deck, and with which card. Kinds about the size of a deck have no card.</summary>
public readonly record struct DeckFault(DeckFaultKind Kind, int Card = 0)
{
    private const int CardBits = 28;

    /// <summary>The fault as clients get it: kind and card in one number.</summary>
    public int Code => (int)Kind << CardBits | Card;

    public static DeckFault FromCode(int code) => new((DeckFaultKind)(code >>> CardBits), code & (1 << CardBits) - 1);
}
