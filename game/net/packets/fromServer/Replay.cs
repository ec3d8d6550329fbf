using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>The finished duel as a classic replay file.</summary>
public readonly ref struct Replay(ReadOnlySpan<byte> file) : IPacket<Replay>
{
    public readonly ReadOnlySpan<byte> File = file;

    public static byte Id => (byte)StocMessage.Replay;

    public static Replay Read(scoped ref MessageReader from) => new(from.Rest());

    public void Write(ref MessageWriter to) => to.Bytes(File);
}
