/*
 * Sends the new position as a single byte after the place and casts it straight to the enum, so a
 * number without a named CardPosition is kept as it came.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A card turns. Its place still has the old position.</summary>
public readonly record struct PosChange(int Code, CardPlace Place, CardPosition Position) : IMessage<PosChange>
{
    public static GameMessage Id => GameMessage.PosChange;

    public static PosChange Read(scoped ref MessageReader from) => new(from.Int(), from.One<CardPlace>(), (CardPosition)from.Byte());

    public void Write(ref MessageWriter to)
    {
        to.Int(Code);
        to.One(Place);
        to.Byte((int)Position);
    }
}
