using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The card that moved last was set face-down.</summary>
public readonly record struct Set(int Code, Place Place) : IMessage<Set>
{
    public static GameMessage Id => GameMessage.Set;

    public static Set Read(scoped ref MessageReader from) => new(from.Int(), from.One<Place>());

    public void Write(ref MessageWriter to)
    {
        to.Int(Code);
        to.One(Place);
    }
}
