using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>How a match stood when the reader came: the duels won by the first side and the second side of the room, and the draws.</summary>
public readonly record struct MatchScore(int First, int Second, int Draws) : IPacket<MatchScore>
{
    public static byte Id => (byte)StocMessage.MatchScore;

    public static MatchScore Read(scoped ref MessageReader from) => new(from.Byte(), from.Byte(), from.Byte());

    public void Write(ref MessageWriter to)
    {
        to.Byte(First);
        to.Byte(Second);
        to.Byte(Draws);
    }
}
