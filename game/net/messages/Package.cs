using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;
using Kestrel.Replays;

namespace Corvane3;

/// <summary>One message of a duel: an engine message, or one of the kinds that the client adds to the stream.</summary>
public sealed class Package
{
    public Package() => Data = new BinaryMaster();

    public Package(GameMessage id, ReadOnlySpan<byte> body = default) => (Function, Data) = ((int)id, new BinaryMaster(body));

    /// <summary>The message id; it travels as one byte.</summary>
    public int Function { get; init; } = 1;

    public BinaryMaster Data { get; init; }

    public GameMessage Id => (GameMessage)Function;

    public ReadOnlySpan<byte> Body => Data.Bytes;

    /// <summary>Reads a whole message, whose first byte is the id.</summary>
    public static Package Parse(ReadOnlySpan<byte> message)
    {
        var reader = new MessageReader(message);
        return new((GameMessage)reader.Byte(), reader.Rest());
    }

    public static Package Of<T>(in T message) where T : IMessage<T>, allows ref struct
    {
        var body = new MessageWriter();
        message.Write(ref body);
        return new Package(T.Id, body.Written);
    }

    public static Package FromRecord(ReplayReader.Packet packet) => new((GameMessage)packet.function, packet.data);

    public ReplayReader.Packet ToRecord() => new((byte)Function, Data.Get());

    /// <summary>Decodes the body from its start; may be called any number of times.</summary>
    public T Read<T>() where T : IMessage<T>, allows ref struct
    {
        var body = new MessageReader(Body);
        return T.Read(ref body);
    }

    /// <summary>False for another kind of message, and for a body that is too short.</summary>
    public bool TryRead<T>(out T message) where T : struct, IMessage<T>, allows ref struct
    {
        message = default;
        if (Id != T.Id) return false;
        try
        {
            message = Read<T>();
            return true;
        }
        catch (EndOfStreamException)
        {
            return false;
        }
    }
}
