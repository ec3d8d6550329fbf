/*
 * Offers the numbers as a counted list; because the answer is an index and not the number itself,
 * their order has meaning and must stay the same between question and answer.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Declare one of these numbers. Answered by its index.</summary>
public readonly ref struct AnnounceNumber(int player, ReadOnlySpan<int> numbers) : IMessage<AnnounceNumber>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<int> Numbers = numbers;

    public static GameMessage Id => GameMessage.AnnounceNumber;

    public static AnnounceNumber Read(scoped ref MessageReader from) => new(from.Byte(), from.List<int>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Numbers);
    }
}
