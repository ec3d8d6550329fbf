namespace Corvane3.Media.Synth;

/// <summary>Plays a tune from its text once. It goes round without a seam, since what rings on from the end is heard at the start of the loop.</summary>
internal sealed class TunePlayer : IDisposable
{
    /// <summary>The seconds after which nothing is heard any more of what came before.</summary>
    private const double RingsOn = 7;

    private const float Loudness = 0.085f;

    /// <summary>Nobody plays like a clock: seconds by which a note may be late, and the share by which it may be louder or softer.</summary>
    private const float Late = 0.012f, Uneven = 0.09f;

    /// <summary>Seconds from one tone of a chord to the next.</summary>
    private const float Strum = 0.011f;

    private readonly Dictionary<(IInstrument, Note), Tape<float>> played = [];
    private readonly Sound sound;
    private readonly Tune tune;
    private int bar;

    private TunePlayer(Tune tune)
    {
        this.tune = tune;
        var bars = tune.Start.Concat(tune.Round).Sum(section => section.Bars);
        sound = new Sound((bars + 1) * tune.SecondsABar + 2 * RingsOn); // the round's begin comes again, and the last notes ring on
    }

    /// <summary>The caller disposes of the sound.</summary>
    public static Sound Play(Tune tune)
    {
        using var player = new TunePlayer(tune);
        return player.PlayAll();
    }

    /// <summary>The seconds that repeat. They begin when nothing of the start is heard any more.</summary>
    public static (double Start, double End) LoopOf(Tune tune)
    {
        var start = (tune.Start.Sum(section => section.Bars) + BarsThatRingOn(tune)) * tune.SecondsABar;
        return (start, start + tune.Round.Sum(section => section.Bars) * tune.SecondsABar);
    }

    public void Dispose()
    {
        foreach (var note in played.Values) note.Dispose();
    }

    private static int BarsThatRingOn(Tune tune) => (int)Math.Ceiling(RingsOn / tune.SecondsABar);

    private Sound PlayAll()
    {
        Play(tune.Start);
        Play(tune.Round);
        Play(tune.Round, BarsThatRingOn(tune));
        sound.End((int)((LoopOf(tune).End + 0.5) * Sound.Rate));
        new Room(2.8f, 0.45f).Answer(sound, tune.Room, 0);
        Synth.Loudness.Set(sound, Loudness, 3);
        return sound;
    }

    private void Play(Section[] sections, int most = int.MaxValue)
    {
        foreach (var section in sections)
        {
            var bars = Math.Min(section.Bars, most);
            foreach (var (voice, part) in section.Parts) Play(section, voice, part, bars);
            bar += bars;
            most -= bars;
        }
    }

    /// <summary>Plays one voice of a section. A bar is divided into as many equal steps as it has words. "-" holds the last note, "." is silence.</summary>
    private void Play(Section section, Voice voice, List<string> part, int bars)
    {
        string? held = null;
        var (start, steps) = (0f, 0f);
        for (var i = 0; i < bars; i++)
        {
            var words = part[i % part.Count].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var step = 0; step < words.Length; step++)
            {
                if (words[step] != "-")
                {
                    Sing(section, voice, held, start, steps);
                    (held, start, steps) = (words[step], i + (float)step / words.Length, 0);
                }
                steps += 1f / words.Length;
            }
        }
        Sing(section, voice, held, start, steps);
    }

    /// <summary>Plays a chord in a voice. Place and length are given in bars of the section.</summary>
    private void Sing(Section section, Voice voice, string? chord, float place, float length)
    {
        if (chord is null or ".") return;
        var chance = new NoiseSource(NoiseSource.Seed(voice.Name) + (int)(place * 96)); // the same in each round, or the loop would have a seam
        var accent = chord[^1] switch { '!' => 1.4f, '?' => 0.6f, _ => 1 } * section.LoudAt(place) * WeightOf(place);
        var loud = voice.Loud * accent * (1 + Uneven * chance.Next());
        var at = (bar + (double)place) * tune.SecondsABar + Late * chance.Part(); // never too early: the round may just have begun
        var tones = chord.TrimEnd('!', '?').Split('+');
        var seconds = (float)Math.Round(length * tune.SecondsABar, 3);
        for (var i = 0; i < tones.Length; i++)
        {
            if (!Pitch.TryParse(tones[i], out var hertz)) throw new FormatException($"{tune.Name}: \"{tones[i]}\" is no tone");
            // short ones would sound like a machine
            var note = new Note(hertz, hertz, seconds, voice.Hard, Seed: seconds < 1 ? 1 + (int)(chance.Part() * 2.99f) : 1);
            sound.Add(Samples(voice.Instrument, note), at + i * Strum, loud / MathF.Sqrt(tones.Length), voice.Pan);
        }
    }

    /// <summary>The first beat of a bar carries most, and what falls between the beats least.</summary>
    private float WeightOf(float place)
    {
        var beat = place * tune.Beats;
        return place % 1 == 0 ? 1.1f : MathF.Abs(beat - MathF.Round(beat)) < 0.01f ? 1 : 0.86f;
    }

    private Span<float> Samples(IInstrument instrument, Note note)
    {
        if (!played.TryGetValue((instrument, note), out var samples)) played.Add((instrument, note), samples = instrument.Play(note));
        return samples.All;
    }
}
