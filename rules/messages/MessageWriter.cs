using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>
/// Writes messages, answers and packets into a buffer of its own, which grows and is kept for the next use.
/// Keep it in a field and pass it by reference; a copy would write into the same bytes.
/// </summary>
public struct MessageWriter
{
    private byte[]? bytes;

    public int Length { get; private set; }

    /// <summary>Holds until the next write.</summary>
    public readonly ReadOnlySpan<byte> Written => bytes.AsSpan(0, Length);

    /// <summary>Holds until the next write.</summary>
    public readonly ReadOnlyMemory<byte> WrittenMemory => bytes.AsMemory(0, Length);

    public void Clear() => Length = 0;

    /// <summary>Forgets what was written behind this length.</summary>
    public void CutAt(int length) => Length = Math.Min(Length, length);

    /// <summary>Writes the message's number and its body.</summary>
    public void Message<T>(in T message) where T : IMessage<T>, allows ref struct
    {
        Byte((int)T.Id);
        message.Write(ref this);
    }

    /// <summary>Writes a message that has no body.</summary>
    public void Message(GameMessage message) => Byte((int)message);

    public void Byte(int value) => Reserve(1)[0] = (byte)value;

    public void Flag(bool value) => Byte(value ? 1 : 0);

    public void Short(int value) => BinaryPrimitives.WriteInt16LittleEndian(Reserve(2), (short)value);

    public void Int(int value) => BinaryPrimitives.WriteInt32LittleEndian(Reserve(4), value);

    public void Bytes(ReadOnlySpan<byte> value) => value.CopyTo(Reserve(value.Length));

    /// <summary>Copies bytes and gives the copy, to be changed before the next write.</summary>
    internal Span<byte> Append(ReadOnlySpan<byte> value)
    {
        var copy = Reserve(value.Length);
        value.CopyTo(copy);
        return copy;
    }

    /// <summary>Writes a value that looks the same in memory and on the wire.</summary>
    public void One<T>(T value) where T : unmanaged => MemoryMarshal.Write(Reserve(Unsafe.SizeOf<T>()), in value);

    public void Many<T>(ReadOnlySpan<T> values) where T : unmanaged => Bytes(MemoryMarshal.AsBytes(values));

    /// <summary>Writes a byte with the number of entries, then the entries.</summary>
    public void List<T>(ReadOnlySpan<T> values) where T : unmanaged
    {
        if (values.Length > byte.MaxValue) throw new ArgumentException($"A message lists at most 255 entries, not {values.Length}.");
        Byte(values.Length);
        Many(values);
    }

    /// <summary>The beginning of a text that fits into so many UTF-16 units. No character is cut in two.</summary>
    public static ReadOnlySpan<char> Fit(ReadOnlySpan<char> text, int units) =>
        text.Length <= units ? text : text[..(char.IsHighSurrogate(text[units - 1]) ? units - 1 : units)];

    /// <summary>Writes a text field of fixed length, in UTF-16 units: what does not fit is cut, the last unit is always zero.</summary>
    public void FixedText(ReadOnlySpan<char> text, int units)
    {
        var field = Reserve(units * 2);
        field.Clear();
        Encoding.Unicode.GetBytes(Fit(text, units - 1), field);
    }

    /// <summary>Writes a text with one zero unit behind it, together at most so many units.</summary>
    public void Text(ReadOnlySpan<char> text, int maxUnits = int.MaxValue)
    {
        text = Fit(text, maxUnits - 1);
        Encoding.Unicode.GetBytes(text, Reserve(text.Length * 2));
        Short(0);
    }

    /// <summary>Writes over four bytes that were written before.</summary>
    public readonly void IntAt(int position, int value) => BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(position, 4), value);

    private Span<byte> Reserve(int count)
    {
        var start = Length;
        Length += count;
        if (bytes is null || bytes.Length < Length) Array.Resize(ref bytes, Math.Max(Length, Math.Max(256, start * 2)));
        return bytes.AsSpan(start, count);
    }
}
