using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Sound;

/// <summary>A sound that can be played any number of times. One that cannot be decoded is silent, but has the same length.</summary>
public sealed class SoundClip
{
    /// <summary>Sounds longer than this, music above all, are decoded while they play, and not kept.</summary>
    private const double MaxKeptLength = 10;

    /// <summary>An Ogg file of some kilobytes may claim any length. No sound is longer than this.</summary>
    private const double MaxLength = 1200;

    /// <summary>
    /// Samples a second, more than any recording has. A file may claim billions, and the mixer would go through all of them, while whoever plays another sound
    /// waits for it.
    /// </summary>
    internal const int MaxRate = 768_000;

    private readonly Func<ISamples>? open;

    private SoundClip(string name, int rate, long frames, Func<ISamples>? open)
    {
        Name = name;
        Rate = rate;
        Frames = frames;
        this.open = open;
    }

    public string Name { get; }

    public double Seconds => (double)Frames / Rate;

    public bool IsSilent => open is null;

    /// <summary>The seconds that repeat, if they are known.</summary>
    public (double Start, double End)? Loop { get; set; }

    internal int Rate { get; }

    internal long Frames { get; }

    public static SoundClip Silent(string name, double seconds) =>
        new(name, Mixer.Rate, (long)Math.Round(seconds * Mixer.Rate), null);

    /// <summary>Reads and decodes a file on the thread pool.</summary>
    public static Task<SoundClip> LoadAsync(string path, Func<string, byte[]> read) => Task.Run(() =>
    {
        try
        {
            return Decode(path, read(path));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The sound {path} can't be read: {failure.Message}");
            return Silent(path, 0);
        }
    });

    /// <summary>A WAV file that is read only while it plays. It must not change meanwhile, but may be deleted or replaced.</summary>
    public static SoundClip Map(string name, string path) => FromWav(name, WavFile.Parse(new MappedFile(path).Memory));

    internal ISamples? Open() => open?.Invoke();

    /// <summary>Decodes a WAV or Ogg Vorbis file from memory. The name is for the log.</summary>
    public static SoundClip Decode(string name, byte[] data)
    {
        try
        {
            if (WavFile.Is(data)) return FromWav(name, WavFile.Parse(data));
            if (OggFile.Is(data)) return FromVorbis(name, data);
            Log.Warn($"The sound {name} is neither WAV nor Ogg Vorbis");
        }
        catch (Exception failure)
        {
            Log.Warn($"The sound {name} can't be decoded: {failure.Message}");
        }
        return Silent(name, OggFile.Seconds(data) is <= MaxLength and var seconds ? seconds : 0);
    }

    private static SoundClip FromWav(string name, WavFile file)
    {
        if (file.Format.IsReadable) return new SoundClip(name, file.Format.Rate, file.Frames, () => file);
        Log.Warn($"The sound {name} has samples of an unknown kind or rate");
        return Silent(name, file.Seconds);
    }

    private static SoundClip FromVorbis(string name, byte[] data)
    {
        var stream = new VorbisStream(data);
        var (rate, frames) = (stream.Rate, stream.Frames);
        if (rate > MaxRate) throw new InvalidDataException($"There are {rate} samples a second.");
        if (frames is 0 || frames > MaxLength * Mixer.Rate) throw new InvalidDataException($"There are {frames} samples.");
        if (frames > MaxKeptLength * Math.Min(rate, Mixer.Rate))
            return new SoundClip(name, rate, frames, new PackedTrack(name, data, new VorbisTrack(name, stream)).Open);
        var samples = new Vector2[frames];
        stream.Read(samples);
        stream.Dispose();
        return new SoundClip(name, rate, frames, () => new DecodedSamples(samples));
    }
}
