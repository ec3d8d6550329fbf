using System.Buffers;
using System.Buffers.Binary;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>Opens a picture file for decoding, whoever made it.</summary>
public static class PictureCodec
{
    private const int ChunkHead = 8, ChunkFrame = 12;

    private static ReadOnlySpan<byte> PngStart => [0x89, (byte)'P', (byte)'N', (byte)'G', 0x0D, 0x0A, 0x1A, 0x0A];

    /// <summary>Null if the bytes are no picture. Icons are none: one can hold thousands of pictures.</summary>
    public static SKCodec? Open(ReadOnlySpan<byte> file)
    {
        if (file is [] or [0, ..]) return null;
        using var data = SKData.CreateCopy(file.StartsWith(PngStart) ? WithoutTexts(file) : file);
        return SKCodec.Create(data);
    }

    /// <summary>
    /// The decoder would unpack all packed texts of a PNG and keep them, though nobody reads them: a thousand would fill the memory.
    /// </summary>
    internal static ReadOnlySpan<byte> WithoutTexts(ReadOnlySpan<byte> file)
    {
        var kept = new ArrayBufferWriter<byte>(file.Length);
        kept.Write(PngStart);
        for (var rest = file[PngStart.Length..]; rest.Length > 0;)
        {
            var length = rest.Length < ChunkHead ? rest.Length : (int)Math.Min(rest.Length, BinaryPrimitives.ReadUInt32BigEndian(rest) + (long)ChunkFrame);
            if (!IsPackedText(rest[..length])) kept.Write(rest[..length]);
            rest = rest[length..];
        }
        return kept.WrittenSpan;
    }

    private static bool IsPackedText(ReadOnlySpan<byte> chunk) =>
        chunk.Length >= ChunkHead && (chunk[4..].StartsWith("zTXt"u8) || chunk[4..].StartsWith("iTXt"u8));
}
