using System.Text;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>A puzzle names the opponent, in UTF-8.</summary>
public readonly ref struct AiName(ReadOnlySpan<byte> name) : IMessage<AiName>
{
    public readonly ReadOnlySpan<byte> Name = name;

    public static GameMessage Id => GameMessage.AiName;

    public static AiName Read(scoped ref MessageReader from)
    {
        var name = from.Take(from.UnsignedShort());
        from.Byte();
        return new AiName(name);
    }

    public void Write(ref MessageWriter to)
    {
        to.Short(Name.Length);
        to.Bytes(Name);
        to.Byte(0);
    }

    public override string ToString() => Encoding.UTF8.GetString(Name);
}
