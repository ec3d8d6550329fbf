using System.Buffers.Binary;
using System.Numerics;

namespace Corvane3.Engine.Sound;

/// <summary>A WAV file: the format of its samples and where they are.</summary>
internal sealed class WavFile : ISamples
{
    private readonly ReadOnlyMemory<byte> samples;

    private WavFile(WavFormat format, ReadOnlyMemory<byte> samples)
    {
        Format = format;
        this.samples = samples;
    }

    public WavFormat Format { get; }

    public long Frames => samples.Length / Format.FrameSize;

    /// <summary>The length, which is known even if the samples can't be read.</summary>
    public double Seconds => Format.BytesPerSecond > 0 ? (double)samples.Length / Format.BytesPerSecond : 0;

    public static bool Is(ReadOnlySpan<byte> data) =>
        data.Length >= 12 && data[..4].SequenceEqual("RIFF"u8) && data[8..12].SequenceEqual("WAVE"u8);

    public static WavFile Parse(ReadOnlyMemory<byte> data)
    {
        WavFormat? format = null;
        var at = 12L;
        while (at + 8 <= data.Length)
        {
            var head = data.Span.Slice((int)at, 8);
            long size = BinaryPrimitives.ReadUInt32LittleEndian(head[4..]);
            var chunk = data.Slice((int)at + 8, (int)Math.Min(size, data.Length - at - 8));
            if (head[..4].SequenceEqual("fmt "u8)) format = WavFormat.Parse(chunk.Span);
            if (head[..4].SequenceEqual("data"u8))
                return new WavFile(format ?? throw new InvalidDataException("The samples come before their format."), chunk);
            at += 8 + size + size % 2;
        }
        throw new InvalidDataException("There are no samples.");
    }

    public void Read(long start, Span<Vector2> frames)
    {
        for (var i = 0; i < frames.Length; i++) frames[i] = Frame(start + i);
    }

    private Vector2 Frame(long index)
    {
        var frame = samples.Span.Slice((int)(index * Format.FrameSize), Format.FrameSize);
        var left = Format.Sample(frame);
        return new Vector2(left, Format.Channels == 1 ? left : Format.Sample(frame[(Format.Bits / 8)..]));
    }
}
