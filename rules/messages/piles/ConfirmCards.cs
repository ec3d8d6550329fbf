using System.Runtime.CompilerServices;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Cards are shown to a player, wherever they lie. There is always at least one.</summary>
public readonly ref struct ConfirmCards(int player, ReadOnlySpan<ListedCard> cards) : IMessage<ConfirmCards>
{
    public readonly int Player = player;
    public readonly ReadOnlySpan<ListedCard> Cards = cards;

    public static GameMessage Id => GameMessage.ConfirmCards;

    /// <summary>The second byte says nothing to anyone.</summary>
    public static ConfirmCards Read(scoped ref MessageReader from)
    {
        var player = from.Byte();
        from.Byte();
        return new ConfirmCards(player, from.List<ListedCard>());
    }

    /// <summary>Converts a message of old records, which lack the second byte. The length of a whole body tells which layout it has.</summary>
    public static ReadOnlySpan<byte> Upgrade(ReadOnlySpan<byte> body) =>
        body.Length >= 2 && body.Length == 2 + body[1] * Unsafe.SizeOf<ListedCard>() ? (byte[])[body[0], 0, .. body[1..]] : body;

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte(0);
        to.List(Cards);
    }
}
