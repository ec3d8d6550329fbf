namespace Corvane3.Media.Synth;

/// <summary>A skin over a frame, played with the hand: the tone falls as the skin comes to rest.</summary>
internal sealed class Drum : IInstrument
{
    public float[] Play(in Note note)
    {
        var seconds = (note.Seconds > 0 ? note.Seconds : 1) * 0.55f;
        var samples = new float[(int)(seconds * Sound.Rate)];
        var skin = new Band();
        skin.Tune(note.Hertz * 11, 1.6f);
        var chance = new Chance(note.Seed);
        var (turn, second) = (0f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (float)i / Sound.Rate;
            var hertz = note.Hertz * (1 + 0.7f * MathF.Exp(-time * 38));
            turn += MathF.Tau * hertz / Sound.Rate;
            second += MathF.Tau * hertz * 1.594f / Sound.Rate;
            var fall = MathF.Exp(-time * 6.9f / seconds);
            samples[i] = MathF.Sin(turn) * fall * 0.8f + MathF.Sin(second) * fall * fall * fall * 0.25f * note.Hard
                + skin.Pass(chance.Next()) * MathF.Exp(-time * 70) * (0.5f + 1.1f * note.Hard);
            if (time < 0.003f) samples[i] *= time / 0.003f;
        }
        return samples;
    }
}
