using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>How many seconds there are to change side decks. Comes before <see cref="StocMessage.ChangeSide"/>.</summary>
public readonly record struct SideTime(int Seconds) : IPacket<SideTime>
{
    public static byte Id => (byte)StocMessage.SideTime;

    public static SideTime Read(scoped ref MessageReader from) => new(from.UnsignedShort());

    public void Write(ref MessageWriter to) => to.Short(Seconds);
}
