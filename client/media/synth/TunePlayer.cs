namespace Corvane3.Media.Synth;

/// <summary>Plays a tune from its text once. It goes round without a seam, since what rings on from the end is heard at the start of the loop.</summary>
internal sealed class TunePlayer
{
    /// <summary>After so long nothing is heard any more of what came before.</summary>
    private const double RingsOn = 7;

    private const float Loudness = 0.115f;

    private readonly Dictionary<(IInstrument, Note), float[]> played = [];
    private readonly Sound sound = new();
    private readonly Tune tune;
    private int bar;

    private TunePlayer(Tune tune) => this.tune = tune;

    public static (Sound Sound, double LoopStart, double LoopEnd) Play(Tune tune) => new TunePlayer(tune).PlayAll();

    private (Sound, double, double) PlayAll()
    {
        Play(tune.Start);
        var round = bar * tune.SecondsABar;
        Play(tune.Round);
        var length = bar * tune.SecondsABar - round;
        var again = (int)Math.Ceiling(RingsOn / tune.SecondsABar);
        Play(tune.Round, again);
        var from = round + again * tune.SecondsABar;
        sound.End((int)((from + length + 0.5) * Sound.Rate));
        new Room(2.8f, 0.35f).Answer(sound, tune.Room, 0);
        Synth.Loudness.Set(sound, Loudness, 3);
        return (sound, from, from + length);
    }

    private void Play(Section[] sections, int most = int.MaxValue)
    {
        foreach (var section in sections)
        {
            var bars = Math.Min(section.Bars, most);
            foreach (var (voice, part) in section.Parts) Play(voice, part, bars);
            bar += bars;
            most -= bars;
        }
    }

    /// <summary>A bar is divided into as many equal steps as it has words. "-" holds the last note, "." is silence.</summary>
    private void Play(Voice voice, List<string> part, int bars)
    {
        string? held = null;
        var (start, steps) = (0.0, 0.0);
        for (var i = 0; i < bars; i++)
        {
            var words = part[i % part.Count].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var step = 0; step < words.Length; step++)
            {
                if (words[step] != "-")
                {
                    Sing(voice, held, start, steps);
                    (held, start, steps) = (words[step], (bar + i + (double)step / words.Length) * tune.SecondsABar, 0);
                }
                steps += tune.SecondsABar / words.Length;
            }
        }
        Sing(voice, held, start, steps);
    }

    private void Sing(Voice voice, string? chord, double at, double seconds)
    {
        if (chord is null or ".") return;
        var loud = voice.Loud * (chord[^1] switch { '!' => 1.4f, '?' => 0.6f, _ => 1 });
        var tones = chord.TrimEnd('!', '?').Split('+');
        foreach (var tone in tones)
        {
            if (!Pitch.TryParse(tone, out var hertz)) throw new FormatException($"{tune.Name}: \"{tone}\" is no tone");
            var note = new Note(hertz, hertz, (float)Math.Round(seconds, 3), voice.Hard);
            sound.Add(Samples(voice.Instrument, note), at, loud / MathF.Sqrt(tones.Length), voice.Pan);
        }
    }

    private float[] Samples(IInstrument instrument, Note note)
    {
        if (!played.TryGetValue((instrument, note), out var samples)) played.Add((instrument, note), samples = instrument.Play(note));
        return samples;
    }
}
