using System.Runtime.InteropServices;

namespace Oxbrill;

/// <summary>Reads numbers in a byte order that can be switched. Short reads fail, and counts are checked against the bytes that remain.</summary>
public class EndianBinaryReader(Stream stream, EndianType endian) : IDisposable
{
    private readonly long length = stream.Length;

    public Stream BaseStream => stream;

    public EndianType Endian { get; set; } = endian;

    public long Position
    {
        get => stream.Position;
        set => stream.Position = value >= 0 && value <= length ? value : throw new InvalidDataException($"Offset {value} is outside the data.");
    }

    /// <summary>The position at which reading must stop.</summary>
    protected virtual long End => length;

    public long Remaining => Math.Max(0, End - Position);

    public byte ReadByte() => Read<byte>();
    public sbyte ReadSByte() => Read<sbyte>();
    public bool ReadBoolean() => ReadByte() != 0;
    public short ReadInt16() => Read<short>();
    public ushort ReadUInt16() => Read<ushort>();
    public int ReadInt32() => Read<int>();
    public uint ReadUInt32() => Read<uint>();
    public long ReadInt64() => Read<long>();
    public ulong ReadUInt64() => Read<ulong>();
    public float ReadSingle() => Read<float>();
    public double ReadDouble() => Read<double>();

    public byte[] ReadBytes(long count)
    {
        Require(count);
        if (count > Array.MaxLength) throw new InvalidDataException($"{count} bytes do not fit into memory.");
        var bytes = new byte[count];
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Reads the number of elements that follow. Each takes at least one byte.</summary>
    public int ReadCount()
    {
        var count = ReadInt32();
        Require(count);
        return count;
    }

    public void Require(long count)
    {
        if (count < 0) throw new InvalidDataException($"Negative size {count} at offset {Position}.");
        if (count > Remaining) throw new EndOfStreamException($"{count} bytes are needed at offset {Position}, {Remaining} remain.");
    }

    /// <summary>Moves on to the next multiple, counted from the start of the stream. The last padding of a file may be missing.</summary>
    public void AlignStream(int alignment = 4) => Position = Math.Min(length, (Position + alignment - 1) / alignment * alignment);

    public void Dispose()
    {
        stream.Dispose();
        GC.SuppressFinalize(this);
    }

    private T Read<T>() where T : unmanaged
    {
        T value = default;
        var bytes = MemoryMarshal.AsBytes(new Span<T>(ref value));
        Require(bytes.Length);
        stream.ReadExactly(bytes);
        if (Endian == EndianType.BigEndian == BitConverter.IsLittleEndian) bytes.Reverse();
        return value;
    }
}
