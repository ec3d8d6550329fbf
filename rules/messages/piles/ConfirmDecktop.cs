/*
 * Sends a player byte followed directly by the list, without the extra zero byte that ConfirmCards
 * puts between them, so the two bodies cannot be read by the same code.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The top cards of a deck are shown, the topmost first.</summary>
public readonly ref struct ConfirmDecktop(int player, ReadOnlySpan<ListedCard> cards) : IMessage<ConfirmDecktop>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<ListedCard> Cards = cards;

    public static GameMessage Id => GameMessage.ConfirmDecktop;

    public static ConfirmDecktop Read(scoped ref MessageReader from) => new(from.Byte(), from.List<ListedCard>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Cards);
    }
}
