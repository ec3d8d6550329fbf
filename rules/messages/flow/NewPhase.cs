using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A phase begins.</summary>
public readonly record struct NewPhase(DuelPhase Phase) : IMessage<NewPhase>
{
    public static GameMessage Id => GameMessage.NewPhase;

    public static NewPhase Read(scoped ref MessageReader from) => new((DuelPhase)from.Short());

    public void Write(ref MessageWriter to) => to.Short((int)Phase);
}
