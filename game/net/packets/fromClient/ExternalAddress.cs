using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromClient;

/// <summary>The name under which the client reached the server. The number in front is always 0.</summary>
public readonly record struct ExternalAddress(string Host) : IPacket<ExternalAddress>
{
    private const int MaxUnits = 255;

    public static byte Id => (byte)CtosMessage.ExternalAddress;

    public static ExternalAddress Read(scoped ref MessageReader from)
    {
        from.Int();
        return new ExternalAddress(from.Text());
    }

    public void Write(ref MessageWriter to)
    {
        to.Int(0);
        to.Text(Host, MaxUnits);
    }
}
