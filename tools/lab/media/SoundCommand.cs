using System.Buffers.Binary;
using System.Diagnostics;
using System.Numerics;
using Corvane3.Engine.Sound;
using Corvane3.Media.Synth;

namespace Corvane3.Tools.Lab;

/// <summary>Makes sounds and writes them into WAV files.</summary>
public sealed class SoundCommand : ILabCommand
{
    public string Name => "sound";

    public string Help =>
        "[NAME …] [--out FOLDER]  makes sounds, or all that are written; tells their length, loudness, highest peak and, of music, what goes round";

    public int Run(LabArguments arguments)
    {
        var book = SoundLibrary.Shared;
        var names = arguments.Words.Count > 0 ? arguments.Words : [.. book.Names];
        var folder = arguments.Option("out");
        if (folder is not null) Directory.CreateDirectory(folder);
        foreach (var name in names)
        {
            var watch = Stopwatch.StartNew();
            var wav = book.Wav(name) ?? throw new LabUsageException($"there is no sound {name}");
            var took = watch.Elapsed.TotalMilliseconds;
            if (folder is not null) File.WriteAllBytes(Path.Combine(folder, name.Replace("*", "").Replace('/', '_') + ".wav"), wav);
            var clip = SoundClip.Decode(name, wav);
            var round = book.Clip(name) is { Loop: var (start, end) } ? $"   round from {start:0.000} to {end:0.000} s" : "";
            Console.WriteLine($"{name,-34}{clip.Seconds,8:0.00} s {Loudness(clip),7:0.0} LUFS   peak {Peak(wav),5:0.00}   made in {took,5:0} ms{round}");
        }
        return 0;
    }

    /// <summary>Measures the loudness: the average of music, the maximum of an effect.</summary>
    private static double Loudness(SoundClip clip)
    {
        const double music = 10;
        var (mixer, meter, second) = (new Mixer(), new LoudnessMeter(), new Vector2[Mixer.Rate]);
        mixer.Effects.Play(clip);
        while (mixer.Effects.IsPlaying)
        {
            mixer.Read(second);
            meter.Add(second);
        }
        return clip.Seconds > music ? meter.Average : meter.Most;
    }

    private static float Peak(ReadOnlySpan<byte> wav)
    {
        var most = 0;
        for (var at = 44; at + 1 < wav.Length; at += 2) most = Math.Max(most, Math.Abs((int)BinaryPrimitives.ReadInt16LittleEndian(wav[at..])));
        return most / 32768f;
    }
}
