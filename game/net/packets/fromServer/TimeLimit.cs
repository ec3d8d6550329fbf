using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>The engine's player who is asked now, and how many seconds they have left.</summary>
public readonly record struct TimeLimit(int Player, int Seconds) : IPacket<TimeLimit>
{
    public static byte Id => (byte)StocMessage.TimeLimit;

    public static TimeLimit Read(scoped ref MessageReader from)
    {
        var player = from.Byte();
        from.Byte();
        return new TimeLimit(player, from.Short());
    }

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte(0);
        to.Short(Seconds);
    }
}
