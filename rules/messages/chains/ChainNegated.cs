using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The activation of a link is negated.</summary>
public readonly record struct ChainNegated(int Link) : IMessage<ChainNegated>
{
    public static GameMessage Id => GameMessage.ChainNegated;

    public static ChainNegated Read(scoped ref MessageReader from) => new(from.Byte());

    public void Write(ref MessageWriter to) => to.Byte(Link);
}
