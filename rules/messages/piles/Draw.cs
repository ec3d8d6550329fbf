using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Cards are drawn, the topmost first. A code is 0 for whoever may not see it; a shown card has <see cref="Shown"/> set.</summary>
public readonly ref struct Draw(int player, ReadOnlySpan<int> cards) : IMessage<Draw>
{
    /// <summary>The bit in a card's code that shows the card to everybody.</summary>
    public const int Shown = int.MinValue;

    public readonly int Player = player;
    public readonly ReadOnlySpan<int> Cards = cards;

    public static GameMessage Id => GameMessage.Draw;

    public static Draw Read(scoped ref MessageReader from) => new(from.Byte(), from.List<int>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Cards);
    }
}
