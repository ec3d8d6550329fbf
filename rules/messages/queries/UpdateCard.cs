/*
 * Carries the place of a card and its record as raw bytes, not parsed here. Read takes all that is
 * left of the message as the record, so no field can follow it.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A fresh record of one card. See <see cref="CardQuery"/>.</summary>
public readonly ref struct UpdateCard(ShortPlace place, ReadOnlySpan<byte> record) : IMessage<UpdateCard>
{
    public readonly ShortPlace Place = place;
    public readonly ReadOnlySpan<byte> Record = record;

    public static GameMessage Id => GameMessage.UpdateCard;

    public static UpdateCard Read(scoped ref MessageReader from) => new(from.One<ShortPlace>(), from.Rest());

    public void Write(ref MessageWriter to)
    {
        to.One(Place);
        to.Bytes(Record);
    }
}
