using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A monster attacks; nowhere as target is a direct attack.</summary>
public readonly record struct Attack(CardPlace Attacker, CardPlace Target) : IMessage<Attack>
{
    public static GameMessage Id => GameMessage.Attack;

    public static Attack Read(scoped ref MessageReader from) => new(from.One<CardPlace>(), from.One<CardPlace>());

    public void Write(ref MessageWriter to)
    {
        to.One(Attacker);
        to.One(Target);
    }
}
