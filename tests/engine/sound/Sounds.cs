using System.Numerics;
using Corvane3.Engine.Sound;

namespace Corvane3.Tests.Engine.Sound;

/// <summary>Sound files to test with, and an ear for what the mixer gives.</summary>
internal static class Sounds
{
    /// <summary>A quarter of a second of 441 Hz at half volume, on the left ear only.</summary>
    public static byte[] Left => Resource("left.ogg");

    /// <summary>Twelve seconds: the first swings a hundred times, every other one a hundred times more than the one before.</summary>
    public static byte[] Steps => Resource("steps.ogg");

    /// <summary>Like <see cref="Left"/>, but its last page counts twenty billion samples.</summary>
    public static byte[] Endless => Resource("endless.ogg");

    /// <summary>A WAV file of one sample value for each ear.</summary>
    public static byte[] Wav(int coding, int bits, int rate, int frames, params byte[][] samples)
    {
        var frame = samples.SelectMany(sample => sample).ToArray();
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF\0\0\0\0WAVEjunk\u0003\0\0\0abc\0fmt \u0010\0\0\0"u8);
        writer.Write((short)coding);
        writer.Write((short)samples.Length);
        writer.Write(rate);
        writer.Write(rate * frame.Length);
        writer.Write((short)frame.Length);
        writer.Write((short)bits);
        writer.Write("data"u8);
        writer.Write(frame.Length * frames);
        for (var i = 0; i < frames; i++) writer.Write(frame);
        return file.ToArray();
    }

    public static byte[] Steady(float level, double seconds) => Wav(3, 32, 48000, (int)(seconds * 48000), BitConverter.GetBytes(level));

    public static Vector2[] Hear(this Mixer mixer, double seconds)
    {
        var frames = new Vector2[(int)Math.Round(seconds * Mixer.Rate)];
        for (var at = 0; at < frames.Length; at += 480) mixer.Read(frames.AsSpan(at, Math.Min(480, frames.Length - at)));
        return frames;
    }

    public static float Peak(this IEnumerable<Vector2> frames) => frames.Max(frame => MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y)));

    /// <summary>How often the sound on the left ear swings.</summary>
    public static int Swings(this Vector2[] frames) => frames.Zip(frames.Skip(1)).Count(pair => pair.First.X < 0 && pair.Second.X >= 0);

    private static byte[] Resource(string name)
    {
        using var stream = typeof(Sounds).Assembly.GetManifestResourceStream(name)!;
        var data = new byte[stream.Length];
        stream.ReadExactly(data);
        return data;
    }
}
