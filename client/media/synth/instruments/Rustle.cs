namespace Corvane3.Media.Synth;

/// <summary>Air that is moved: by a sheet of paper, by wind, by breath. The band of tones glides from one place to another.</summary>
/// <param name="width">How many tones take part.</param>
/// <param name="uneven">0 is a steady stream, 1 fibres over fibres.</param>
internal sealed class Rustle(float width, float uneven) : IInstrument
{
    public Tape<float> Play(in Note note)
    {
        var tape = new Tape<float>(note.Frames);
        var samples = tape.All;
        var chance = new NoiseSource(note.Seed);
        var (band, second) = (new Band(), new Band());
        var (grain, grainTo) = (0f, 1f);
        var peak = 0.22f + 0.2f * (1 - note.Hard);
        for (var i = 0; i < samples.Length; i++)
        {
            var share = (float)i / samples.Length;
            if ((i & 31) == 0)
            {
                var hertz = note.HertzAt(share);
                band.Tune(hertz, width);
                second.Tune(hertz * 1.2f, width);
                if (chance.Part() < 0.12f) grainTo = 1 - uneven * chance.Part();
            }
            grain += (grainTo - grain) * 0.01f;
            var rough = band.Pass(chance.Next());
            var air = second.Pass(rough) + rough * 0.2f * note.Hard;
            var rise = share < peak ? MathF.Sin(MathF.PI / 2 * share / peak) : MathF.Cos(MathF.PI / 2 * (share - peak) / (1 - peak));
            samples[i] = air * grain * rise * rise * 2;
        }
        return tape;
    }
}
