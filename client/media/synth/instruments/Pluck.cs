namespace Corvane3.Media.Synth;

/// <summary>A gut string that is plucked: a short noise runs round the string and loses its edge at each turn.</summary>
internal sealed class Pluck : IInstrument
{
    public Tape<float> Play(in Note note)
    {
        var way = Sound.Rate / note.Hertz - 0.5f; // the softening below takes half a sample
        var whole = (int)way;
        var part = way - whole;
        var line = Noise(whole + 1, note);
        var lasts = 2.4f * MathF.Pow(220 / note.Hertz, 0.5f) * (note.Seconds > 0 ? Math.Clamp(note.Seconds, 0.25f, 1.6f) : 1);
        var keeps = MathF.Pow(0.001f, 1 / (lasts * note.Hertz));
        var tape = new Tape<float>((int)(lasts * Sound.Rate));
        var samples = tape.All;
        var (at, before, round) = (0, 0f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            var now = line[at];
            var next = line[at + 1 == line.Length ? 0 : at + 1];
            var heard = now + (next - now) * (1 - part);
            round = (heard + before) / 2;
            before = heard;
            line[at] = round * keeps;
            at = at + 1 == line.Length ? 0 : at + 1;
            samples[i] = heard;
        }
        for (var i = 0; i < 96 && i < samples.Length; i++) samples[i] *= i / 96f;
        var fade = Math.Min(samples.Length, Sound.Rate / 10);
        for (var i = 0; i < fade; i++) samples[^(i + 1)] *= (float)i / fade;
        return tape;
    }

    private static float[] Noise(int length, in Note note)
    {
        var line = new float[length];
        var soft = 0.06f + 0.4f * note.Hard;
        var (dull, duller) = (0f, 0f);
        for (var round = 0; round < 2; round++) // the second round starts where the first one ended, so that the string has no seam
        {
            var chance = new NoiseSource(note.Seed + (int)note.Hertz);
            for (var i = 0; i < length; i++)
            {
                dull += (chance.Next() - dull) * soft;
                duller += (dull - duller) * soft;
                line[i] = duller;
            }
        }
        var middle = line.Average();
        var most = line.Max(sample => MathF.Abs(sample - middle)) + 1e-6f;
        for (var i = 0; i < length; i++) line[i] = (line[i] - middle) / most * 0.8f;
        return line;
    }
}
