using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromClient;

/// <summary>The answer to the engine's last prompt, in the engine's own bytes.</summary>
public readonly ref struct Response(ReadOnlySpan<byte> answer) : IPacket<Response>
{
    public readonly ReadOnlySpan<byte> Answer = answer;

    public static byte Id => (byte)CtosMessage.Response;

    public static Response Read(scoped ref MessageReader from) => new(from.Rest());

    public void Write(ref MessageWriter to) => to.Bytes(Answer);
}
