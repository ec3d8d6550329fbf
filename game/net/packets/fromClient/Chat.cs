using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromClient;

/// <summary>A line for everyone in the room.</summary>
public readonly record struct Chat(string Text) : IPacket<Chat>
{
    public static byte Id => (byte)CtosMessage.Chat;

    public static Chat Read(scoped ref MessageReader from) => new(from.Text());

    public void Write(ref MessageWriter to) => to.Text(Text);
}
