using System.Numerics;
using NVorbis;

namespace Corvane3.Engine.Sound;

/// <summary>Decodes Ogg Vorbis while it is read.</summary>
internal sealed class VorbisSamples(byte[] data) : ISampleReader
{
    private readonly VorbisReader reader = new(new MemoryStream(data), true);
    private float[] values = [];

    public int Rate => reader.SampleRate;

    public long Frames => reader.TotalSamples;

    public int Read(Span<Vector2> frames)
    {
        var channels = reader.Channels;
        if (values.Length < frames.Length * channels) values = new float[frames.Length * channels];
        var done = 0;
        while (done < frames.Length)
        {
            var count = reader.ReadSamples(values, 0, (frames.Length - done) * channels) / channels;
            if (count == 0) break;
            for (var i = 0; i < count; i++)
                frames[done++] = new Vector2(values[i * channels], values[i * channels + Math.Min(1, channels - 1)]);
        }
        return done;
    }

    public void Seek(long frame) => reader.SeekTo(Math.Clamp(frame, 0, Frames));

    public void Dispose() => reader.Dispose();
}
