using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The effect is on the chain.</summary>
public readonly record struct Chained(int Link) : IMessage<Chained>
{
    public static GameMessage Id => GameMessage.Chained;

    public static Chained Read(scoped ref MessageReader from) => new(from.Byte());

    public void Write(ref MessageWriter to) => to.Byte(Link);
}
