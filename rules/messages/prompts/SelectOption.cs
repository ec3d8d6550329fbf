/*
 * Carries the asked player as one byte and the options as a list of ints; Read takes them in the
 * order Write puts them, so both must change together.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>One of several texts, answered by its index.</summary>
public readonly ref struct SelectOption(int player, ReadOnlySpan<int> options) : IMessage<SelectOption>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<int> Options = options;

    public static GameMessage Id => GameMessage.SelectOption;

    public static SelectOption Read(scoped ref MessageReader from) => new(from.Byte(), from.List<int>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Options);
    }
}
