using System.Buffers.Binary;
using Corvane3.Rules.Messages;
using SharpCompress.Compressors.LZMA;

namespace Corvane3.Net;

/// <summary>The beginning of a classic replay file, and its unpacked body. There are two formats; the second has eight seeds.</summary>
internal readonly ref struct ReplayHeader
{
    public const int CompressedFlag = 1;
    public const int TagFlag = 2;
    public const int PropertiesLength = 8;
    public const int ReservedLength = 16;

    private const int CoderPropertiesLength = 5;

    /// <summary>The maximum length of an unpacked body. Real ones have a few kilobytes; one of endless answers would keep the rules engine busy.</summary>
    private const int MaxBodyLength = 128 * 1024;

    public static ReadOnlySpan<byte> SecondFormat => "zrp2"u8;

    public uint Seed { get; private init; }

    /// <summary>The duel's seeds, or null in the first format, which has only <see cref="Seed"/>.</summary>
    public uint[]? Seeds { get; private init; }

    public bool IsTag { get; private init; }

    public int PlayerCount => IsTag ? 4 : 2;

    public ReadOnlySpan<byte> Body { get; private init; }

    public static ReplayHeader Read(ReadOnlySpan<byte> file)
    {
        var from = new MessageReader(file);
        var isSecond = from.Take(SecondFormat.Length).SequenceEqual(SecondFormat);
        from.Int();
        int flags = from.Int(), seed = from.Int(), length = from.Int();
        from.Int();
        var properties = from.Take(PropertiesLength)[..CoderPropertiesLength];
        var seeds = isSecond ? ReadSeeds(ref from) : null;
        var isPacked = (flags & CompressedFlag) != 0;
        if (!isPacked) length = from.Left;
        if (length is < 0 or > MaxBodyLength) throw new InvalidDataException($"The replay claims to hold {length} bytes.");
        return new ReplayHeader
        {
            Seed = (uint)seed, Seeds = seeds, IsTag = (flags & TagFlag) != 0,
            Body = isPacked ? Unpack(from.Rest(), properties, length) : from.Rest(),
        };
    }

    private static uint[] ReadSeeds(ref MessageReader from)
    {
        var seeds = from.Many<uint>(ClassicReplay.SeedCount).ToArray();
        from.Take(ReservedLength);
        return seeds;
    }

    private static byte[] Unpack(ReadOnlySpan<byte> packed, ReadOnlySpan<byte> properties, int length)
    {
        var body = new byte[length];
        // The decoder allocates the dictionary size that the file names; it never needs more than the body's length.
        var coder = properties.ToArray();
        BinaryPrimitives.WriteUInt32LittleEndian(coder.AsSpan(1), Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(coder.AsSpan(1)), MaxBodyLength));
        using var stream = LzmaStream.Create(coder, new MemoryStream(packed.ToArray()), packed.Length, length);
        stream.ReadExactly(body);
        return body;
    }
}
