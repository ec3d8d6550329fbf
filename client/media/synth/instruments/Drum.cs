namespace Corvane3.Media.Synth;

/// <summary>A skin over a frame, played with the hand: the tone falls as the skin comes to rest.</summary>
internal sealed class Drum : IInstrument
{
    public Tape<float> Play(in Note note)
    {
        var seconds = (note.Seconds > 0 ? note.Seconds : 1) * 0.55f;
        var tape = new Tape<float>((int)(seconds * Sound.Rate));
        var samples = tape.All;
        var skin = new Band();
        skin.Tune(note.Hertz * 9, 1.8f);
        var chance = new NoiseSource(note.Seed);
        var turn = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (float)i / Sound.Rate;
            turn += MathF.Tau * note.Hertz * (1 + 0.7f * MathF.Exp(-time * 38)) / Sound.Rate;
            var fall = MathF.Exp(-time * 6.9f / seconds);
            var rings = MathF.Sin(turn * 1.594f) * 0.3f + MathF.Sin(turn * 2.653f) * 0.3f + MathF.Sin(turn * 4.06f) * 0.22f; // what small speakers play of it
            samples[i] = MathF.Sin(turn) * fall * 0.7f + rings * fall * fall * fall * (0.35f + 0.9f * note.Hard)
                + skin.Pass(chance.Next()) * MathF.Exp(-time * 55) * (0.6f + 1.5f * note.Hard);
            if (time < 0.003f) samples[i] *= time / 0.003f;
        }
        return tape;
    }
}
