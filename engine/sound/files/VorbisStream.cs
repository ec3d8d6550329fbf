using System.Numerics;
using NVorbis;

namespace Corvane3.Engine.Sound;

/// <summary>Decodes Ogg Vorbis from front to back. The decoder's own seeking misses its goal, or never ends.</summary>
internal sealed class VorbisStream(byte[] data) : IDisposable
{
    private readonly VorbisReader reader = new(new Source(data), true);
    private float[] values = [];

    public int Rate => reader.SampleRate;

    public long Frames => reader.TotalSamples;

    /// <summary>Decodes the next frames. What a file lacks at its end is left as it is.</summary>
    public void Read(Span<Vector2> frames)
    {
        var channels = reader.Channels;
        if (values.Length < frames.Length * channels) values = new float[frames.Length * channels];
        for (var done = 0; done < frames.Length;)
        {
            var count = reader.ReadSamples(values, 0, (frames.Length - done) * channels) / channels;
            if (count == 0) return;
            for (var i = 0; i < count; i++)
                frames[done++] = new Vector2(values[i * channels], values[i * channels + Math.Min(1, channels - 1)]);
        }
    }

    public void Dispose() => reader.Dispose();

    /// <summary>What the decoder reads from. It goes through whole files twice, but through some damaged ones without end.</summary>
    private sealed class Source(byte[] data) : MemoryStream(data)
    {
        private long left = 10L * data.Length;

        public override int Read(byte[] buffer, int offset, int count)
        {
            var read = base.Read(buffer, offset, count);
            left -= read > 0 ? read : Length / 100 + 1; // where a file was cut off, it asks for more some thirty times
            return left > 0 ? read : throw new InvalidDataException("The decoder finds no end.");
        }
    }
}
