using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A normal summon is declared.</summary>
public readonly record struct Summoning(int Code, Place Place) : IMessage<Summoning>
{
    public static GameMessage Id => GameMessage.Summoning;

    public static Summoning Read(scoped ref MessageReader from) => new(from.Int(), from.One<Place>());

    public void Write(ref MessageWriter to)
    {
        to.Int(Code);
        to.One(Place);
    }
}
