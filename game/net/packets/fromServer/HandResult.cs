using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>The hands that both players have chosen, the reader's own first.</summary>
public readonly record struct HandResult(int Own, int Other) : IPacket<HandResult>
{
    public static byte Id => (byte)StocMessage.HandResult;

    public static HandResult Read(scoped ref MessageReader from) => new(from.Byte(), from.Byte());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Own);
        to.Byte(Other);
    }
}
