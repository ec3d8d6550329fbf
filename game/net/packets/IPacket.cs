using Corvane3.Rules.Messages;

namespace Corvane3.Net;

/// <summary>A packet between client and duel server: the number it begins with, and how its body is written and read.</summary>
public interface IPacket<TSelf> where TSelf : IPacket<TSelf>, allows ref struct
{
    static abstract byte Id { get; }

    static abstract TSelf Read(scoped ref MessageReader from);

    void Write(ref MessageWriter to);
}
