using ArcanSharp.Network.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Net.FromServer;

/// <summary>Something was refused. What the code means depends on the kind.</summary>
public readonly record struct ErrorMsg(ErrorKind Kind, int Code) : IPacket<ErrorMsg>
{
    private const int Padding = 3;

    public static byte Id => (byte)StocMessage.ErrorMsg;

    public static ErrorMsg Read(scoped ref MessageReader from)
    {
        var kind = (ErrorKind)from.Byte();
        from.Take(Padding);
        return new ErrorMsg(kind, from.Int());
    }

    public void Write(ref MessageWriter to)
    {
        to.Byte((int)Kind);
        to.Bytes([0, 0, 0]);
        to.Int(Code);
    }
}
