using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>An effect is activated: the card and where it lies, who activates it and where from, and which of its effects.</summary>
public readonly record struct Chaining(int Code, CardPlace Place, ShortPlace ActivatedFrom, int Description, int Link) : IMessage<Chaining>
{
    public static GameMessage Id => GameMessage.Chaining;

    public int Player => ActivatedFrom.Controller;

    public static Chaining Read(scoped ref MessageReader from) =>
        new(from.Int(), from.One<CardPlace>(), from.One<ShortPlace>(), from.Int(), from.Byte());

    public void Write(ref MessageWriter to)
    {
        to.Int(Code);
        to.One(Place);
        to.One(ActivatedFrom);
        to.Int(Description);
        to.Byte(Link);
    }
}
