using System.Buffers.Binary;

namespace Corvane3.Engine.Sound;

/// <summary>What the pages of an Ogg file tell without decoding it.</summary>
internal static class OggFile
{
    private const int HeadSize = 28;

    /// <summary>Opus counts its samples at this rate, whatever the file was made from.</summary>
    private const int OpusRate = 48000;

    public static bool Is(ReadOnlySpan<byte> data) => data.StartsWith("OggS"u8);

    /// <summary>The last page knows how many samples there are up to its end.</summary>
    public static double Seconds(ReadOnlySpan<byte> data)
    {
        var last = data.LastIndexOf("OggS"u8);
        if (last < 0 || data.Length - last < 14) return 0;
        var samples = BinaryPrimitives.ReadInt64LittleEndian(data[(last + 6)..]);
        var rate = Rate(data);
        return samples > 0 && rate > 0 ? (double)samples / rate : 0;
    }

    private static int Rate(ReadOnlySpan<byte> data)
    {
        if (data.Length < HeadSize + 16) return 0;
        var first = data[HeadSize..];
        if (first.StartsWith("OpusHead"u8)) return OpusRate;
        return first.StartsWith("\u0001vorbis"u8) ? BinaryPrimitives.ReadInt32LittleEndian(first[12..]) : 0;
    }
}
