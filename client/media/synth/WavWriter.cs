using System.Buffers.Binary;
using System.Numerics;
using System.Text;

namespace Corvane3.Media.Synth;

/// <summary>Turns a sound into the bytes of a WAV file with 16 bits a sample.</summary>
public static class WavWriter
{
    private const int Head = 44;

    internal static byte[] Write(Sound sound) => Write(sound.Frames);

    public static byte[] Write(ReadOnlySpan<Vector2> frames)
    {
        var file = new byte[Head + frames.Length * 4];
        Encoding.ASCII.GetBytes("RIFF    WAVEfmt ", file);
        Encoding.ASCII.GetBytes("data", file.AsSpan(36));
        Number(4, file.Length - 8);
        Number(16, 16);
        Number(20, 1 | 2 << 16); // plain samples, two channels
        Number(24, Sound.Rate);
        Number(28, Sound.Rate * 4);
        Number(32, 4 | 16 << 16);
        Number(40, frames.Length * 4);
        var at = Head;
        foreach (var frame in frames)
        {
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(at), (short)(frame.X * short.MaxValue));
            BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(at + 2), (short)(frame.Y * short.MaxValue));
            at += 4;
        }
        return file;

        void Number(int place, int value) => BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(place), value);
    }
}
