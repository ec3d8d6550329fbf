using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A link has resolved.</summary>
public readonly record struct ChainSolved(int Link) : IMessage<ChainSolved>
{
    public static GameMessage Id => GameMessage.ChainSolved;

    public static ChainSolved Read(scoped ref MessageReader from) => new(from.Byte());

    public void Write(ref MessageWriter to) => to.Byte(Link);
}
