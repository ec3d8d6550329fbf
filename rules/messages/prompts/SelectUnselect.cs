/*
 * Carries one step of a choice that goes card by card: the flags, the bounds, the cards that can
 * still be taken and those already chosen. Read mirrors Write field by field.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Choose one more card or give one back, until the choice is finished. Answered by one card, or -1 to finish.</summary>
public readonly ref struct SelectUnselect(
    int player, bool finishable, bool cancelable, int min, int max, ReadOnlySpan<PlacedCard> cards, ReadOnlySpan<PlacedCard> chosen)
    : IMessage<SelectUnselect>
{
    public readonly int Player = player;
    public readonly bool Finishable = finishable;
    public readonly bool Cancelable = cancelable;
    public readonly int Min = min;
    public readonly int Max = max;
    public readonly ReadOnlySpan<PlacedCard> Cards = cards;
    public readonly ReadOnlySpan<PlacedCard> Chosen = chosen;

    public static GameMessage Id => GameMessage.SelectUnselect;

    /// <summary>
    /// Two flags and two lists of the same type stand side by side; only their order tells them
    /// apart, and a swap would still compile.
    /// </summary>
    public static SelectUnselect Read(scoped ref MessageReader from) => new(
        from.Byte(), from.Flag(), from.Flag(), from.Byte(), from.Byte(), from.List<PlacedCard>(), from.List<PlacedCard>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Flag(Finishable);
        to.Flag(Cancelable);
        to.Byte(Min);
        to.Byte(Max);
        to.List(Cards);
        to.List(Chosen);
    }
}
