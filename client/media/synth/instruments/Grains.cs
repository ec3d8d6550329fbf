namespace Corvane3.Media.Synth;

/// <summary>Many tiny sounds that come by chance: sparks when they are short, drops when they are long and rise.</summary>
/// <param name="lasts">Seconds that one takes.</param>
/// <param name="spread">How far apart their tones lie, in octaves.</param>
/// <param name="often">How many come in a second.</param>
internal sealed class Grains(float lasts, float spread, float often) : IInstrument
{
    public Tape<float> Play(in Note note)
    {
        var tape = new Tape<float>(note.Frames + (int)(lasts * 4 * Sound.Rate));
        var samples = tape.All;
        var chance = new NoiseSource(note.Seed);
        for (var at = 0f; at < note.Seconds; at += (0.3f + 1.4f * chance.Part()) / often)
        {
            var share = at / note.Seconds;
            var hertz = note.HertzAt(share) * MathF.Pow(2, chance.Next() * spread);
            Put(samples, (int)(at * Sound.Rate), hertz, (0.25f + 0.75f * chance.Part()) * (1 - share * share));
        }
        return tape;
    }

    private void Put(Span<float> samples, int start, float hertz, float loud)
    {
        var count = Math.Min((int)(lasts * 4 * Sound.Rate), samples.Length - start);
        var turn = 0f;
        for (var i = 0; i < count; i++)
        {
            var share = (float)i / count;
            turn += MathF.Tau * hertz * (1 + share * 0.5f) / Sound.Rate;
            samples[start + i] += MathF.Sin(turn) * loud * MathF.Min(1, share * 12) * MathF.Exp(-share * 5) * 0.6f;
        }
    }
}
