using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The battle is calculated with these values. The target is nowhere in a direct attack.</summary>
public readonly record struct Battle(Fighter Attacker, Fighter Target) : IMessage<Battle>
{
    public static GameMessage Id => GameMessage.Battle;

    public static Battle Read(scoped ref MessageReader from) => new(from.One<Fighter>(), from.One<Fighter>());

    public void Write(ref MessageWriter to)
    {
        to.One(Attacker);
        to.One(Target);
    }
}
