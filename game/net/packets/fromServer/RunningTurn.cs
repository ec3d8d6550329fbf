using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>The turn that a duel has reached. Comes before the messages of the duel so far, for whoever joins while it is played.</summary>
public readonly record struct RunningTurn(int Turn) : IPacket<RunningTurn>
{
    public static byte Id => (byte)StocMessage.RunningTurn;

    public static RunningTurn Read(scoped ref MessageReader from) => new(from.UnsignedShort());

    public void Write(ref MessageWriter to) => to.Short(Turn);
}
