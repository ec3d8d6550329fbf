/*
 * Follows the layout of AnnounceAttrib, two bytes and then four for the flags, so Races has room
 * for at most 32 different types in one message.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Declare monster types. Answered by their flag.</summary>
public readonly record struct AnnounceRace(int Player, int Count, CardRace Races) : IMessage<AnnounceRace>
{
    public static GameMessage Id => GameMessage.AnnounceRace;

    public static AnnounceRace Read(scoped ref MessageReader from) => new(from.Byte(), from.Byte(), (CardRace)from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte(Count);
        to.Int((int)Races);
    }
}
