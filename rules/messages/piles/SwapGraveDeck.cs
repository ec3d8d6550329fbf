/*
 * Tells nothing but the player, in one byte; neither the cards nor their numbers are listed, so
 * the receiver exchanges piles it already has.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Deck and graveyard change places.</summary>
public readonly record struct SwapGraveDeck(int Player) : IMessage<SwapGraveDeck>
{
    public static GameMessage Id => GameMessage.SwapGraveDeck;

    public static SwapGraveDeck Read(scoped ref MessageReader from) => new(from.Byte());

    public void Write(ref MessageWriter to) => to.Byte(Player);
}
