using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The card whose effect wins the whole match.</summary>
public readonly record struct MatchKill(int Code) : IMessage<MatchKill>
{
    public static GameMessage Id => GameMessage.MatchKill;

    public static MatchKill Read(scoped ref MessageReader from) => new(from.Int());

    public void Write(ref MessageWriter to) => to.Int(Code);
}
