using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Something to remember about a card: a number, a card, a race, an attribute or a text.</summary>
public readonly record struct CardHint(CardPlace Place, int Kind, int Value) : IMessage<CardHint>
{
    public static GameMessage Id => GameMessage.CardHint;

    public static CardHint Read(scoped ref MessageReader from) => new(from.One<CardPlace>(), from.Byte(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.One(Place);
        to.Byte(Kind);
        to.Int(Value);
    }
}
