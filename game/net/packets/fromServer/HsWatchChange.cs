using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>How many people watch.</summary>
public readonly record struct HsWatchChange(int Observers) : IPacket<HsWatchChange>
{
    public static byte Id => (byte)StocMessage.HsWatchChange;

    public static HsWatchChange Read(scoped ref MessageReader from) => new(from.UnsignedShort());

    public void Write(ref MessageWriter to) => to.Short(Observers);
}
