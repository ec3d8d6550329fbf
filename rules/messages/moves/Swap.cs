/*
 * Interleaves the data as code, place, code, place, so each card's code stands directly before its
 * own place; putting both codes first would break the layout.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Two cards exchange their zones.</summary>
public readonly record struct Swap(int FirstCode, CardPlace First, int SecondCode, CardPlace Second) : IMessage<Swap>
{
    public static GameMessage Id => GameMessage.Swap;

    public static Swap Read(scoped ref MessageReader from) => new(from.Int(), from.One<CardPlace>(), from.Int(), from.One<CardPlace>());

    public void Write(ref MessageWriter to)
    {
        to.Int(FirstCode);
        to.One(First);
        to.Int(SecondCode);
        to.One(Second);
    }
}
