using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>A player has taken a seat.</summary>
public readonly record struct HsPlayerEnter(string Name, int Seat) : IPacket<HsPlayerEnter>
{
    private const int NameUnits = 20;

    public static byte Id => (byte)StocMessage.HsPlayerEnter;

    public static HsPlayerEnter Read(scoped ref MessageReader from) => new(PlayerName.Clean(from.FixedText(NameUnits)), from.Byte());

    public void Write(ref MessageWriter to)
    {
        to.FixedText(PlayerName.Fit(Name, NameUnits - 1), NameUnits);
        to.Byte(Seat);
    }
}
