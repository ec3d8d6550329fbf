/*
 * Has the same layout as ShuffleHand, a player byte and a counted list of four-byte codes; with
 * face-up cards left out, the list can be shorter than the extra deck.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The face-down cards of an extra deck in their new order.</summary>
public readonly ref struct ShuffleExtra(int player, ReadOnlySpan<int> cards) : IMessage<ShuffleExtra>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<int> Cards = cards;

    public static GameMessage Id => GameMessage.ShuffleExtra;

    public static ShuffleExtra Read(scoped ref MessageReader from) => new(from.Byte(), from.List<int>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Cards);
    }
}
