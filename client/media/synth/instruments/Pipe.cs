/*
 * Builds a pipe tone sample by sample from a sine, its next two overtones and filtered noise.
 * Pitch and wanted loudness are renewed every 32 samples, and the loudness in use glides after the
 * wanted one, so the steps are not heard as clicks. The tape is longer than the note by the
 * release.
 */
namespace Corvane3.Media.Synth;

/// <summary>A shepherd's pipe of elder wood: breath first, then the tone, which begins to tremble when it is held.</summary>
internal sealed class Pipe : IInstrument
{
    private const float Attack = 0.07f, Release = 0.16f;

    public Tape<float> Play(in Note note)
    {
        var tape = new Tape<float>(note.Frames + (int)(Release * Sound.Rate));
        var samples = tape.All;
        var chance = new NoiseSource(note.Seed);
        var breath = new Band();
        breath.Tune(note.Hertz * 2, 0.5f);
        var (turn, step, loud, wanted) = (0f, 0f, 0f, 0f);
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (float)i / Sound.Rate;
            if ((i & 31) == 0)
            {
                // The trembling starts after 0.35 seconds and is full at 0.95.
                var trembles = Math.Clamp((time - 0.35f) / 0.6f, 0, 1) * MathF.Sin(MathF.Tau * 5.1f * time);
                var scoops = 1 - 0.012f * MathF.Exp(-time * 38);
                step = MathF.Tau * note.HertzAt(MathF.Min(1, (float)i / note.Frames)) * scoops * (1 + 0.0035f * trembles) / Sound.Rate;
                wanted = LoudAt(i, note.Frames) * (1 + 0.09f * trembles);
            }
            loud += (wanted - loud) * 0.03f;
            turn += step;
            if (turn > MathF.Tau) turn -= MathF.Tau;
            var (first, side) = MathF.SinCos(turn);
            // Sines of twice and three times the angle, got from the first without further calls.
            var second = 2 * first * side;
            var third = first * (3 - 4 * first * first);
            // The overtones are multiplied by loud here and again below, so a softer tone is also
            // purer.
            var tone = first + second * (0.12f + 0.3f * note.Hard) * loud + third * (0.1f + 0.22f * note.Hard) * loud;
            var air = breath.Pass(chance.Next()) * (0.05f + 0.16f * MathF.Exp(-time * 22));
            samples[i] = (tone * 0.62f + air) * loud;
        }
        return tape;
    }

    /// <summary>
    /// Halfway through the attack the rise is at 0.75, halfway through the release the fall is at
    /// 0.25.
    /// </summary>
    private static float LoudAt(int frame, int held)
    {
        var rise = MathF.Min(1, frame / (Attack * Sound.Rate));
        var fall = frame < held ? 1 : MathF.Max(0, 1 - (frame - held) / (Release * Sound.Rate));
        return rise * (2 - rise) * fall * fall * (0.86f + 0.14f * MathF.Sin(MathF.PI * MathF.Min(1, (float)frame / held)));
    }
}
