using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Two cards exchange their zones.</summary>
public readonly record struct Swap(int FirstCode, Place First, int SecondCode, Place Second) : IMessage<Swap>
{
    public static GameMessage Id => GameMessage.Swap;

    public static Swap Read(scoped ref MessageReader from) => new(from.Int(), from.One<Place>(), from.Int(), from.One<Place>());

    public void Write(ref MessageWriter to)
    {
        to.Int(FirstCode);
        to.One(First);
        to.Int(SecondCode);
        to.One(Second);
    }
}
