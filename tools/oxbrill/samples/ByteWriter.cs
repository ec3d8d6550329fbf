/*
 * Collects bytes in a list for the sample writers. Its methods return the writer itself, so that
 * calls chain and the order of the calls is the order of the bytes. The byte order applies to Put,
 * and so to the length that Blob and Text write, but not to raw bytes.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Oxbrill.Samples;

/// <summary>Writes numbers and texts in either byte order.</summary>
public sealed class ByteWriter(bool bigEndian)
{
    private readonly List<byte> bytes = [];

    public int Length => bytes.Count;

    public byte[] ToArray() => [.. bytes];

    public ByteWriter Put<T>(params ReadOnlySpan<T> values) where T : unmanaged
    {
        foreach (var value in values)
        {
            var stored = MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)).ToArray();
            // Each value is reversed by itself, so several values in one call keep their order.
            bytes.AddRange(bigEndian ? stored.Reverse() : stored);
        }
        return this;
    }

    public ByteWriter Bytes(params ReadOnlySpan<byte> values)
    {
        bytes.AddRange(values);
        return this;
    }

    public ByteWriter Zeros(int count) => Bytes(new byte[count]);

    /// <summary>
    /// Counts from the start of this writer: at length 6 it adds 2 bytes, and at 8 the outer
    /// remainder turns 4 into 0. Align(1) adds nothing.
    /// </summary>
    public ByteWriter Align(int to = 4) => Zeros((to - Length % to) % to);

    /// <summary>A length, the bytes, and padding.</summary>
    public ByteWriter Blob(ReadOnlySpan<byte> values) => Put(values.Length).Bytes(values).Align();

    public ByteWriter Text(string text) => Blob(Encoding.UTF8.GetBytes(text));

    public ByteWriter TextToNull(string text) => Bytes(Encoding.UTF8.GetBytes(text)).Zeros(1);

    public ByteWriter If(bool present, Action<ByteWriter> write)
    {
        if (present) write(this);
        return this;
    }
}
