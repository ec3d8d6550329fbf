using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A card goes from one place to another; from nowhere when it is new, to nowhere when it ceases to be.</summary>
public readonly record struct Move(int Code, CardPlace From, CardPlace To, int Reason) : IMessage<Move>
{
    public static GameMessage Id => GameMessage.Move;

    public static Move Read(scoped ref MessageReader from) => new(from.Int(), from.One<CardPlace>(), from.One<CardPlace>(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Int(Code);
        to.One(From);
        to.One(To);
        to.Int(Reason);
    }
}
