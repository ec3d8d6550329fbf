using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Declare a card that passes the filter, a small stack program. Answered by its code.</summary>
public readonly ref struct AnnounceCard(int player, ReadOnlySpan<int> filter) : IMessage<AnnounceCard>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<int> Filter = filter;

    public static GameMessage Id => GameMessage.AnnounceCard;

    public static AnnounceCard Read(scoped ref MessageReader from) => new(from.Byte(), from.List<int>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Filter);
    }
}
