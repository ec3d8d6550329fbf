namespace Corvane3.Media.Synth;

/// <summary>Dry seeds in a gourd: one short shake, however long the note is.</summary>
internal sealed class Seeds : IInstrument
{
    private const float Lasts = 0.09f;

    public Tape<float> Play(in Note note)
    {
        var tape = new Tape<float>((int)(Lasts * Sound.Rate));
        var samples = tape.All;
        var chance = new NoiseSource(note.Seed);
        var band = new Band();
        band.Tune(note.Hertz, 1.3f);
        for (var i = 0; i < samples.Length; i++)
        {
            var share = (float)i / samples.Length;
            var shake = MathF.Min(1, share / (0.3f - 0.25f * note.Hard)) * MathF.Exp(-share * 6);
            samples[i] = band.Pass(chance.Next()) * shake * (1 - share) * 1.6f;
        }
        return tape;
    }
}
