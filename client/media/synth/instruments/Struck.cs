namespace Corvane3.Media.Synth;

/// <summary>A solid thing that is struck with a soft head: it swings in its own tones, and the high ones die first.</summary>
/// <param name="attack">Seconds until it is at its loudest.</param>
/// <param name="knock">How much of the blow itself is heard.</param>
/// <param name="lasts">Seconds that the tone of 440 hertz rings; deeper ones ring longer.</param>
internal sealed class Struck(float attack, float knock, float lasts, Mode[] modes) : IInstrument
{
    public Tape<float> Play(in Note note)
    {
        var rings = lasts * MathF.Pow(440 / note.Hertz, 0.35f) * (note.Seconds > 0 ? MathF.Min(note.Seconds, 2) : 1);
        var tape = new Tape<float>((int)(rings * 1.15f * Sound.Rate));
        var samples = tape.All;
        var all = 0f;
        foreach (var mode in modes) all += mode.Loud;
        for (var i = 0; i < modes.Length; i++)
        {
            var mode = modes[i];
            var muffled = MathF.Pow(0.5f + 0.5f * note.Hard, mode.Ratio - 1);
            Ring(samples, note.Hertz * mode.Ratio, mode.Loud * (i == 0 ? 1 : muffled) / all, rings * mode.Lasts);
        }
        Knock(samples, note);
        Swell(samples, attack * (2 - note.Hard));
        return tape;
    }

    /// <summary>Adds a sine that loses 60 decibels in its time. It is computed without a call of the sine function for every sample.</summary>
    private static void Ring(Span<float> samples, float hertz, float loud, float seconds)
    {
        if (hertz > Sound.Rate * 0.4f) return;
        var keeps = MathF.Pow(0.001f, 1 / (seconds * Sound.Rate));
        var turn = 2 * MathF.Cos(MathF.Tau * hertz / Sound.Rate) * keeps;
        var (before, now) = (0f, loud * MathF.Sin(MathF.Tau * hertz / Sound.Rate));
        var fall = keeps * keeps;
        var count = Math.Min(samples.Length, (int)(seconds * 1.3f * Sound.Rate));
        for (var i = 0; i < count; i++)
        {
            samples[i] += now;
            (before, now) = (now, turn * now - fall * before);
        }
    }

    private void Knock(Span<float> samples, in Note note)
    {
        var chance = new NoiseSource(note.Seed);
        var band = new Band();
        band.Tune(Math.Clamp(note.Hertz * 5, 600, 2800), 1.4f);
        var count = Math.Min(samples.Length, Sound.Rate / 40);
        for (var i = 0; i < count; i++)
        {
            var fade = 1 - (float)i / count;
            samples[i] += band.Pass(chance.Next()) * knock * (0.4f + note.Hard) * fade * fade * fade;
        }
    }

    private static void Swell(Span<float> samples, float seconds)
    {
        var count = Math.Min(samples.Length, (int)(seconds * Sound.Rate));
        for (var i = 0; i < count; i++) samples[i] *= MathF.Sin(MathF.PI / 2 * i / count);
    }
}
