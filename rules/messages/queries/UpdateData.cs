using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Fresh records of all cards in one place, empty zones included. See <see cref="CardQuery"/>.</summary>
public readonly ref struct UpdateData(int player, CardLocation location, ReadOnlySpan<byte> records) : IMessage<UpdateData>
{
    public readonly int Player = player;
    public readonly CardLocation Location = location;

    /// <summary>One record behind the other.</summary>
    public readonly ReadOnlySpan<byte> Records = records;

    public static GameMessage Id => GameMessage.UpdateData;

    public static UpdateData Read(scoped ref MessageReader from) => new(from.Byte(), (CardLocation)from.Byte(), from.Rest());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte((int)Location);
        to.Bytes(Records);
    }
}
