namespace Corvane3.Media.Synth;

/// <summary>The ground moves: noise far below, with stones that roll in it.</summary>
internal sealed class Rumble : IInstrument
{
    public Tape<float> Play(in Note note)
    {
        var tape = new Tape<float>(note.Frames);
        var samples = tape.All;
        var chance = new NoiseSource(note.Seed);
        var (deep, deeper) = (new Band(), new Band());
        var roll = 1f;
        for (var i = 0; i < samples.Length; i++)
        {
            var share = (float)i / samples.Length;
            if ((i & 63) == 0)
            {
                deep.Tune(note.HertzAt(share), 0.8f);
                deeper.Tune(note.HertzAt(share) * 1.6f, 0.5f);
                roll += ((chance.Part() < 0.3f ? 1 : 0.3f) - roll) * 0.08f;
            }
            var fall = MathF.Min(1, share / 0.05f) * MathF.Pow(1 - share, 1.6f);
            samples[i] = deeper.Below(deep.Pass(chance.Next())) * fall * (0.5f + roll * 0.7f) * 3.2f;
        }
        return tape;
    }
}
