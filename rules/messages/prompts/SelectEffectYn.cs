/*
 * Sends the description as a four-byte number rather than text, behind the card's code and place,
 * so the message has no counted part and needs no length.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Use the effect of this card? Answered by 1 or 0.</summary>
public readonly record struct SelectEffectYn(int Player, int Code, CardPlace Place, int Description) : IMessage<SelectEffectYn>
{
    public static GameMessage Id => GameMessage.SelectEffectYn;

    public static SelectEffectYn Read(scoped ref MessageReader from) => new(from.Byte(), from.Int(), from.One<CardPlace>(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Int(Code);
        to.One(Place);
        to.Int(Description);
    }
}
