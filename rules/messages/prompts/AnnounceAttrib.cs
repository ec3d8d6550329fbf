/*
 * Packs the attributes into one four-byte flag value, so they need no list and no length; the
 * count stands in a byte of its own before them.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Declare attributes. Answered by their flag.</summary>
public readonly record struct AnnounceAttrib(int Player, int Count, CardAttribute Attributes) : IMessage<AnnounceAttrib>
{
    public static GameMessage Id => GameMessage.AnnounceAttrib;

    public static AnnounceAttrib Read(scoped ref MessageReader from) => new(from.Byte(), from.Byte(), (CardAttribute)from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte(Count);
        to.Int((int)Attributes);
    }
}
