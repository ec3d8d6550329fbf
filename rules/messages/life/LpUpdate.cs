/*
 * Packs into five bytes, one for the player and four for the total, taken in the order in which
 * Write puts them.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A player's life points become another number.</summary>
public readonly record struct LpUpdate(int Player, int Total) : IMessage<LpUpdate>
{
    public static GameMessage Id => GameMessage.LpUpdate;

    public static LpUpdate Read(scoped ref MessageReader from) => new(from.Byte(), from.Int());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Int(Total);
    }
}
