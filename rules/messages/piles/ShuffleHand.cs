using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A hand was shuffled; its codes in their new order, 0 for whoever may not see them.</summary>
public readonly ref struct ShuffleHand(int player, ReadOnlySpan<int> cards) : IMessage<ShuffleHand>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<int> Cards = cards;

    public static GameMessage Id => GameMessage.ShuffleHand;

    public static ShuffleHand Read(scoped ref MessageReader from) => new(from.Byte(), from.List<int>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Cards);
    }
}
