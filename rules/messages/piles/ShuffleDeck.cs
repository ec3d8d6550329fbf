/*
 * Carries a single player byte and no codes, so a viewer learns that the order changed but not
 * what it is.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A deck was shuffled.</summary>
public readonly record struct ShuffleDeck(int Player) : IMessage<ShuffleDeck>
{
    public static GameMessage Id => GameMessage.ShuffleDeck;

    public static ShuffleDeck Read(scoped ref MessageReader from) => new(from.Byte());

    public void Write(ref MessageWriter to) => to.Byte(Player);
}
