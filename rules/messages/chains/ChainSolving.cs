using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A link, counted from 1, begins to resolve.</summary>
public readonly record struct ChainSolving(int Link) : IMessage<ChainSolving>
{
    public static GameMessage Id => GameMessage.ChainSolving;

    public static ChainSolving Read(scoped ref MessageReader from) => new(from.Byte());

    public void Write(ref MessageWriter to) => to.Byte(Link);
}
