/*
 * Writes stereo frames as a WAV file, either into a new array or straight to a stream. All sizes
 * follow from the number of frames, so the head goes out first and the stream need not seek. One
 * small buffer on the stack serves first for the head and then for each batch of samples.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Text;

namespace Corvane3.Media.Synth;

/// <summary>Turns a sound into the bytes of a WAV file with 16 bits a sample.</summary>
public static class WavWriter
{
    private const int Head = 44, FramesAtOnce = 1024;

    internal static byte[] Write(Sound sound) => Write(sound.Frames);

    public static byte[] Write(ReadOnlySpan<Vector2> frames)
    {
        var file = new byte[Head + frames.Length * 4];
        Write(frames, new MemoryStream(file));
        return file;
    }

    public static void Write(ReadOnlySpan<Vector2> frames, Stream file)
    {
        Span<byte> part = stackalloc byte[4 * FramesAtOnce];
        Encoding.ASCII.GetBytes("RIFF    WAVEfmt ", part);
        Encoding.ASCII.GetBytes("data", part[36..]);
        // The size leaves out the first 8 bytes: 1000 frames give 44 + 4000 - 8 = 4036. It
        // overwrites the blanks after "RIFF".
        Number(part, 4, Head + frames.Length * 4 - 8);
        Number(part, 16, 16);
        // Two 16-bit fields in one number: the low half comes first in the file.
        Number(part, 20, 1 | 2 << 16); // plain samples, two channels
        Number(part, 24, Sound.Rate);
        Number(part, 28, Sound.Rate * 4);
        Number(part, 32, 4 | 16 << 16);
        Number(part, 40, frames.Length * 4);
        file.Write(part[..Head]);
        for (; !frames.IsEmpty; frames = frames[Math.Min(FramesAtOnce, frames.Length)..])
        {
            var at = 0;
            foreach (var frame in frames[..Math.Min(FramesAtOnce, frames.Length)])
            {
                // Expects -1 to 1; 0.5 * 32767 = 16383.5 is cut to 16383.
                BinaryPrimitives.WriteInt16LittleEndian(part[at..], (short)(frame.X * short.MaxValue));
                BinaryPrimitives.WriteInt16LittleEndian(part[(at + 2)..], (short)(frame.Y * short.MaxValue));
                at += 4;
            }
            file.Write(part[..at]);
        }
    }

    private static void Number(Span<byte> part, int place, int value) => BinaryPrimitives.WriteInt32LittleEndian(part[place..], value);
}
