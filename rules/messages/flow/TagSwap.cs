using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The partner takes over. The top card is told only when there is a deck; codes are 0 for whoever may not see them.</summary>
public readonly ref struct TagSwap(int player, int deck, int extraFaceUp, int topCard, ReadOnlySpan<int> hand, ReadOnlySpan<int> extra)
    : IMessage<TagSwap>
{
    public readonly int Player = player;
    public readonly int Deck = deck;

    /// <summary>How many cards at the end of the extra deck are face-up.</summary>
    public readonly int ExtraFaceUp = extraFaceUp;

    /// <summary>The top card of the deck, for hosts that hide nothing; servers remove it.</summary>
    public readonly int TopCard = topCard;
    public readonly ReadOnlySpan<int> Hand = hand;
    public readonly ReadOnlySpan<int> Extra = extra;

    public static GameMessage Id => GameMessage.TagSwap;

    public static TagSwap Read(scoped ref MessageReader from)
    {
        int player = from.Byte(), deck = from.Byte(), extra = from.Byte(), extraFaceUp = from.Byte(), hand = from.Byte();
        var topCard = deck > 0 ? from.Int() : 0;
        return new TagSwap(player, deck, extraFaceUp, topCard, from.Many<int>(hand), from.Many<int>(extra));
    }

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte(Deck);
        to.Byte(Extra.Length);
        to.Byte(ExtraFaceUp);
        to.Byte(Hand.Length);
        if (Deck > 0) to.Int(TopCard);
        to.Many(Hand);
        to.Many(Extra);
    }
}
