using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Cards are shown to a player, wherever they lie. There is always at least one.</summary>
public readonly ref struct ConfirmCards(int player, ReadOnlySpan<ListedCard> cards) : IMessage<ConfirmCards>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<ListedCard> Cards = cards;

    public static GameMessage Id => GameMessage.ConfirmCards;

    /// <summary>The second byte says nothing to anyone.</summary>
    public static ConfirmCards Read(scoped ref MessageReader from)
    {
        var player = from.Byte();
        from.Byte();
        return new ConfirmCards(player, from.List<ListedCard>());
    }

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte(0);
        to.List(Cards);
    }
}
