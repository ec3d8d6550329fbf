using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Corvane3.Engine;
using Corvane3.Engine.Sound;

namespace Corvane3.Media.Synth;

/// <summary>All sounds of the game by name. They are made from the texts in "content/sounds" when somebody wants to hear them. Any thread may ask.</summary>
public sealed class SoundLibrary(string folder)
{
    /// <summary>A piece of music takes 20 MB or more and half a second. So many are kept: those of a menu and a duel.</summary>
    private const int MusicKept = 3;

    private readonly ConcurrentDictionary<string, SoundClip> effects = new(StringComparer.OrdinalIgnoreCase);
    private readonly ConcurrentDictionary<Tune, Lazy<(SoundClip Clip, double Start, double End)>> music = [];
    private readonly ConcurrentQueue<Tune> played = [];
    private readonly Lazy<List<Effect>> book = new(() => EffectReader.Read(File.ReadAllText(Path.Combine(folder, "effects.txt"))));
    private readonly Lazy<List<Tune>> tunes = new(() => [.. TunesIn(folder)]);

    /// <summary>The book that comes with the game.</summary>
    public static SoundLibrary Shared { get; } = new(Content.PathOf("sounds"));

    /// <summary>The names under which something was written; a star stands for a whole family.</summary>
    public IEnumerable<string> Names => book.Value.Select(effect => effect.Name).Concat(tunes.Value.SelectMany(tune => tune.Addresses));

    public bool Has(string name) => FindEffect(name) is not null || FindTune(name) is not null;

    /// <summary>None when nobody wrote such a sound.</summary>
    public SoundClip? Clip(string name)
    {
        if (FindTune(name) is { } tune) return Play(tune).Clip;
        return FindEffect(name) is { } effect ? effects.GetOrAdd(name, _ => SoundClip.Decode(name, WavWriter.Write(effect.Play(name)))) : null;
    }

    /// <summary>The stretch that repeats, for a clip of ours.</summary>
    public (double Start, double End)? LoopOf(string name, SoundClip clip) =>
        FindTune(name) is { } tune && music.TryGetValue(tune, out var known) && known is { IsValueCreated: true, Value: var made } && made.Clip == clip
            ? (made.Start, made.End)
            : null;

    /// <summary>The sound as a WAV file.</summary>
    public byte[]? Wav(string name) =>
        FindTune(name) is { } tune ? WavWriter.Write(TunePlayer.Play(tune).Sound)
        : FindEffect(name) is { } effect ? WavWriter.Write(effect.Play(name)) : null;

    private (SoundClip Clip, double Start, double End) Play(Tune tune) => music.GetOrAdd(tune, tune => new(() =>
    {
        var made = Render(tune);
        played.Enqueue(tune);
        if (played.Count > MusicKept && played.TryDequeue(out var oldest)) music.TryRemove(oldest, out _);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false); // frames allocate too little to ever free the 100 MB of tracks
        return made;
    })).Value;

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static (SoundClip Clip, double Start, double End) Render(Tune tune)
    {
        var (sound, start, end) = TunePlayer.Play(tune);
        return (SoundClip.Decode(tune.Name, WavWriter.Write(sound)), start, end);
    }

    private Effect? FindEffect(string name) =>
        book.Value.Find(effect => !effect.IsFamily && effect.Serves(name)) ?? book.Value.Find(effect => effect.Serves(name));

    private Tune? FindTune(string name) => tunes.Value.Find(tune => tune.Serves(name));

    private static IEnumerable<Tune> TunesIn(string folder) =>
        Directory.GetFiles(folder, "*.tune").Order(StringComparer.Ordinal)
            .Select(file => TuneReader.Read(Path.GetFileNameWithoutExtension(file), File.ReadAllText(file)));
}
