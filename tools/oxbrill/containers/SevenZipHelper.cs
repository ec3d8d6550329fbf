using System.Buffers.Binary;
using SharpCompress.Compressors.LZMA;

namespace Oxbrill;

/// <summary>Decodes LZMA data that starts with its five property bytes.</summary>
public static class SevenZipHelper
{
    private const int PropertySize = 5;
    private const int MinDictionary = 1 << 12;

    /// <summary>Decompresses the single-file form, which has the decoded length behind the properties.</summary>
    public static void StreamDecompress(EndianBinaryReader from, Stream into, long compressedSize)
    {
        var properties = ReadProperties(from, compressedSize);
        if (compressedSize < PropertySize + 8) throw new InvalidDataException("Can't Read 1");
        var size = BinaryPrimitives.ReadInt64LittleEndian(from.ReadBytes(8));
        if (size < 0 || size > Array.MaxLength) throw new InvalidDataException($"An LZMA stream cannot decode to {size} bytes.");
        (from as FileReader)?.Budget.Spend(size);
        Decode(properties, from, compressedSize - PropertySize - 8, into, size);
    }

    /// <summary>Unpacks one raw block. Afterwards the reader is at its end, whatever the decoder has consumed.</summary>
    public static void StreamDecompress(EndianBinaryReader from, Stream into, long compressedSize, long decompressedSize) =>
        Decode(ReadProperties(from, compressedSize), from, compressedSize - PropertySize, into, decompressedSize);

    private static byte[] ReadProperties(EndianBinaryReader from, long compressedSize)
    {
        from.Require(compressedSize);
        return compressedSize >= PropertySize ? from.ReadBytes(PropertySize) : throw new InvalidDataException("input .lzma is too short");
    }

    private static void Decode(byte[] properties, EndianBinaryReader from, long codedSize, Stream into, long size)
    {
        // The decoder allocates the dictionary that the file asks for; none larger than the output is ever needed.
        var dictionary = Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(properties.AsSpan(1)), Math.Min(size, 1 << 30));
        BinaryPrimitives.WriteInt32LittleEndian(properties.AsSpan(1), (int)Math.Max(dictionary, MinDictionary));

        var end = from.Position + codedSize;
        using (var decoder = LzmaStream.Create(properties, from.BaseStream, -1, size, leaveOpen: true)) decoder.CopyExactly(into, size);
        from.Position = end;
    }
}
