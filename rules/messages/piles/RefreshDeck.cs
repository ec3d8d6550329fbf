using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A deck was put in a new order.</summary>
public readonly record struct RefreshDeck(int Player) : IMessage<RefreshDeck>
{
    public static GameMessage Id => GameMessage.RefreshDeck;

    public static RefreshDeck Read(scoped ref MessageReader from) => new(from.Byte());

    public void Write(ref MessageWriter to) => to.Byte(Player);
}
