using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>
/// One message of the rules engine: its number, and how its body is written and read. Messages with lists are
/// ref structs whose lists lie in the bytes that were read; messages without a body are a <see cref="GameMessage"/> alone.
/// </summary>
public interface IMessage<TSelf> where TSelf : IMessage<TSelf>, allows ref struct
{
    static abstract GameMessage Id { get; }

    static abstract TSelf Read(scoped ref MessageReader from);

    void Write(ref MessageWriter to);
}
