using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>Something changed about the player in a seat; see <see cref="PlayerChange"/>.</summary>
public readonly record struct HsPlayerChange(int Seat, PlayerChange Change) : IPacket<HsPlayerChange>
{
    public static byte Id => (byte)StocMessage.HsPlayerChange;

    public static HsPlayerChange Read(scoped ref MessageReader from)
    {
        var change = from.Byte();
        return new HsPlayerChange(change >> 4, (PlayerChange)(change & 0xF));
    }

    public void Write(ref MessageWriter to) => to.Byte(Seat << 4 | (int)Change);
}
