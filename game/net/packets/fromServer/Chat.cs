using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>A chat line in the room. Hidden lines between clients travel the same way.</summary>
public readonly record struct Chat(int Seat, string Text) : IPacket<Chat>
{
    /// <summary>The seat of lines that the server says itself.</summary>
    public const int SystemSeat = 8;

    public static byte Id => (byte)StocMessage.Chat;

    public static Chat Read(scoped ref MessageReader from) => new(from.Short(), from.Text());

    public void Write(ref MessageWriter to)
    {
        to.Short(Seat);
        to.Text(Text);
    }
}
