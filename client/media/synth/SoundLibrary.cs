using System.Collections.Concurrent;
using Corvane3.Engine;
using Corvane3.Engine.Sound;

namespace Corvane3.Media.Synth;

/// <summary>All sounds of the game by name. They are made from the texts in "content/sounds" at first use. Thread-safe.</summary>
public sealed class SoundLibrary(string folder)
{
    private readonly ConcurrentDictionary<string, SoundClip> effects = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<Tune, WeakReference<SoundClip>> music = [];
    private readonly Lazy<List<Effect>> book = new(() => EffectReader.Read(File.ReadAllText(Path.Combine(folder, "effects.txt"))));
    private readonly Lazy<List<Tune>> tunes = new(() => [.. TunesIn(folder)]);

    /// <summary>The book that comes with the game.</summary>
    public static SoundLibrary Shared { get; } = new(Content.PathOf("sounds"));

    /// <summary>The names under which something was written; a star stands for a whole family.</summary>
    public IEnumerable<string> Names => book.Value.Select(effect => effect.Name).Concat(tunes.Value.SelectMany(tune => tune.Addresses));

    public bool Has(string name) => FindEffect(name) is not null || FindTune(name) is not null;

    /// <summary>Returns a sound; null if there is no text for it.</summary>
    /// <param name="kept">Where finished music lies, if it is to be kept.</param>
    public SoundClip? Clip(string name, MusicCache? kept = null)
    {
        if (FindTune(name) is { } tune) return Play(tune, kept);
        return FindEffect(name) is { } effect ? effects.GetOrAdd(name, _ => SoundClip.Decode(name, WavOf(effect.Play(name)))) : null;
    }

    /// <summary>The sound as a WAV file.</summary>
    public byte[]? Wav(string name) =>
        FindTune(name) is { } tune ? WavOf(TunePlayer.Play(tune)) : FindEffect(name) is { } effect ? WavOf(effect.Play(name)) : null;

    /// <summary>Returns a piece of music. One that is not kept in a file takes 20 MB or more, so it stays in memory only while it plays.</summary>
    private SoundClip Play(Tune tune, MusicCache? kept)
    {
        lock (tune) // others need not wait for this one
        {
            if (music.TryGetValue(tune, out var known) && known.TryGetTarget(out var played)) return played;
            var clip = Render(tune, kept);
            music[tune] = new WeakReference<SoundClip>(clip);
            return clip;
        }
    }

    private static SoundClip Render(Tune tune, MusicCache? kept)
    {
        var loop = TunePlayer.LoopOf(tune);
        var clip = kept?.Get(tune, loop.End, () => TunePlayer.Play(tune)) ?? SoundClip.Decode(tune.Name, WavOf(TunePlayer.Play(tune)));
        clip.Loop = loop;
        return clip;
    }

    private static byte[] WavOf(Sound made)
    {
        using (made) return WavWriter.Write(made);
    }

    private Effect? FindEffect(string name) =>
        book.Value.Find(effect => !effect.IsFamily && effect.Serves(name)) ?? book.Value.Find(effect => effect.Serves(name));

    private Tune? FindTune(string name) =>
        tunes.Value.Find(tune => tune.Addresses.Contains(name, StringComparer.OrdinalIgnoreCase)) ?? tunes.Value.Find(tune => tune.Serves(name));

    private static IEnumerable<Tune> TunesIn(string folder) =>
        Directory.GetFiles(folder, "*.tune").Order(StringComparer.Ordinal)
            .Select(file => (Name: Path.GetFileNameWithoutExtension(file), Text: File.ReadAllText(file)))
            .Select(file => TuneReader.Read(file.Name, file.Text) with { Text = file.Text });
}
