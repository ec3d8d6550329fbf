using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The effect of a link is negated.</summary>
public readonly record struct ChainDisabled(int Link) : IMessage<ChainDisabled>
{
    public static GameMessage Id => GameMessage.ChainDisabled;

    public static ChainDisabled Read(scoped ref MessageReader from) => new(from.Byte());

    public void Write(ref MessageWriter to) => to.Byte(Link);
}
