using System.Buffers.Binary;

namespace Corvane3.Engine.Sound;

/// <summary>What the head of a WAV file says of its samples.</summary>
internal readonly record struct WavFormat(int Coding, int Channels, int Rate, int BytesPerSecond, int FrameSize, int Bits)
{
    private const int Whole = 1;
    private const int Floating = 3;
    private const int Extensible = 0xFFFE;

    public bool IsReadable => Channels > 0 && Rate is > 0 and <= SoundClip.MaxRate && FrameSize >= Channels * Bits / 8
        && (Coding, Bits) is (Whole, 8 or 16 or 24 or 32) or (Floating, 32 or 64);

    public static WavFormat Parse(ReadOnlySpan<byte> chunk)
    {
        if (chunk.Length < 16) throw new InvalidDataException("The format of the samples is cut off.");
        int coding = BinaryPrimitives.ReadUInt16LittleEndian(chunk);
        if (coding == Extensible && chunk.Length >= 26) coding = BinaryPrimitives.ReadUInt16LittleEndian(chunk[24..]);
        return new WavFormat(
            coding,
            BinaryPrimitives.ReadUInt16LittleEndian(chunk[2..]),
            BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]),
            BinaryPrimitives.ReadInt32LittleEndian(chunk[8..]),
            BinaryPrimitives.ReadUInt16LittleEndian(chunk[12..]),
            BinaryPrimitives.ReadUInt16LittleEndian(chunk[14..]));
    }

    /// <summary>One sample as a number from -1 to 1.</summary>
    public float Sample(ReadOnlySpan<byte> bytes) => (Coding, Bits) switch
    {
        (Whole, 8) => (bytes[0] - 128) / 128f,
        (Whole, 16) => BinaryPrimitives.ReadInt16LittleEndian(bytes) / 32768f,
        (Whole, 24) => (bytes[0] << 8 | bytes[1] << 16 | bytes[2] << 24) / 2147483648f,
        (Whole, 32) => BinaryPrimitives.ReadInt32LittleEndian(bytes) / 2147483648f,
        (Floating, 32) => BinaryPrimitives.ReadSingleLittleEndian(bytes),
        _ => (float)BinaryPrimitives.ReadDoubleLittleEndian(bytes),
    };
}
