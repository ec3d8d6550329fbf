using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

namespace Corvane3.Rules.Messages;

/// <summary>Reads the bytes of a message, an answer or a packet in order. Reading past the end is an <see cref="EndOfStreamException"/>.</summary>
public ref struct MessageReader(ReadOnlySpan<byte> bytes)
{
    private readonly ReadOnlySpan<byte> bytes = bytes;

    public int Position { get; private set; }

    public readonly int Left => bytes.Length - Position;

    public int Byte() => Take(1)[0];

    /// <summary>Reads a byte as yes or no: any value but zero means yes.</summary>
    public bool Flag() => Byte() != 0;

    public int Short() => BinaryPrimitives.ReadInt16LittleEndian(Take(2));

    public int UnsignedShort() => BinaryPrimitives.ReadUInt16LittleEndian(Take(2));

    public int Int() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    public ReadOnlySpan<byte> Take(int count)
    {
        if (count < 0 || count > Left) throw new EndOfStreamException($"{count} bytes wanted at {Position} of {bytes.Length}.");
        var taken = bytes.Slice(Position, count);
        Position += count;
        return taken;
    }

    public void SkipZero()
    {
        if (Left > 0 && bytes[Position] == 0) Position++;
    }

    public ReadOnlySpan<byte> Rest() => Take(Left);

    public T One<T>() where T : unmanaged => MemoryMarshal.Read<T>(Take(Unsafe.SizeOf<T>()));

    /// <summary>The entries lie in the bytes that are being read; nothing is copied.</summary>
    public ReadOnlySpan<T> Many<T>(int count) where T : unmanaged
    {
        if (count > Left) throw new EndOfStreamException($"{count} entries wanted at {Position} of {bytes.Length}.");
        return MemoryMarshal.Cast<byte, T>(Take(count * Unsafe.SizeOf<T>()));
    }

    /// <summary>A byte with the number of entries, then the entries.</summary>
    public ReadOnlySpan<T> List<T>() where T : unmanaged => Many<T>(Byte());

    /// <summary>A text field of fixed length in UTF-16 units; a full one has no zero at its end.</summary>
    public string FixedText(int units) => UntilZero(Take(units * 2));

    /// <summary>Reads the rest as text, up to the first zero unit.</summary>
    public string Text() => UntilZero(Take(Left & ~1));

    private static string UntilZero(ReadOnlySpan<byte> field)
    {
        var units = MemoryMarshal.Cast<byte, char>(field);
        var end = units.IndexOf('\0');
        return Encoding.Unicode.GetString(MemoryMarshal.AsBytes(end < 0 ? units : units[..end])); // replaces unpaired surrogates, which no file can hold
    }
}
