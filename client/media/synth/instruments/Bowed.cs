/*
 * Makes held tones by reading a stored wave at the speed of the wanted pitch. Play picks a soft
 * and a bright wave for the note's height, blends them by its hardness, lets each player add a
 * share to the same tape, and has Shape lay the rise and fall over the sum. The waves are kept per
 * instrument and shared by its notes, so they must not be changed once made.
 */
using System.Runtime.CompilerServices;

namespace Corvane3.Media.Synth;

/// <summary>Tones that are held: several players of one line, never quite together, who grow brighter as they grow louder.</summary>
/// <param name="attack">Seconds until they are there.</param>
/// <param name="release">Seconds that they take to leave.</param>
/// <param name="dark">How fast the overtones fall off.</param>
/// <param name="apart">How far the players are out of tune with each other.</param>
internal sealed class Bowed(float attack, float release, float dark, int players, float apart) : IInstrument
{
    private const int Size = 2048;
    private readonly Dictionary<(int Top, bool Bright), float[]> waves = [];

    public Tape<float> Play(in Note note)
    {
        var hold = note.Frames;
        var tape = new Tape<float>(hold + (int)(release * Sound.Rate));
        var samples = tape.All;
        // Overtones stay below about 9000 Hz at the higher end of a glide: 440 Hz gets 20, while
        // 100 Hz would get 90 and is held to 48.
        var top = Math.Clamp((int)(9000 / MathF.Max(note.Hertz, note.To)), 1, 48);
        var (soft, bright, hard) = (Wave(top, false), Wave(top, true), note.Hard);
        var full = soft.Zip(bright, (low, high) => low + (high - low) * hard).ToArray();
        for (var player = 0; player < players; player++) Play(samples, note, player, soft, full);
        Shape(samples, hold);
        return tape;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Play(Span<float> samples, in Note note, int player, float[] soft, float[] full)
    {
        var chance = new NoiseSource(note.Seed + player * 31 + (int)note.Hertz);
        // Spreads the players evenly from -apart to +apart: four with 0.0035 play at 0.9965,
        // 0.9988, 1.0012 and 1.0035. One alone stays in tune, which also avoids dividing by zero.
        var tune = 1 + apart * (players == 1 ? 0 : 2f * player / (players - 1) - 1);
        var (at, sway, swayStep) = (chance.Part() * Size, chance.Part() * MathF.Tau, MathF.Tau * (4.3f + chance.Part()) / Sound.Rate);
        var (step, brightens) = (0f, attack * 1.6f * Sound.Rate);
        for (var i = 0; i < samples.Length; i++)
        {
            // Pitch and sway change slowly, so they are worked out once in 64 samples. The sway
            // grows to its full depth over 0.8 seconds.
            if ((i & 63) == 0)
            {
                var settled = MathF.Min(1, i / (Sound.Rate * 0.8f));
                step = note.HertzAt(MathF.Min(1, (float)i / note.Frames)) * tune * (1 + 0.0028f * settled * MathF.Sin(sway + i * swayStep)) * Size / Sound.Rate;
            }
            at += step;
            while (at >= Size) at -= Size;
            var left = (int)at;
            var part = at - left;
            var heard = full[left] + (full[left + 1] - full[left]) * part;
            if (i < brightens)
            {
                var low = soft[left] + (soft[left + 1] - soft[left]) * part;
                heard = low + (heard - low) * i / brightens;
            }
            samples[i] += heard / players;
        }
    }

    private void Shape(Span<float> samples, int hold)
    {
        // A note shorter than the attack rises within its own length, so it is fully there before
        // the release begins. At least 1, as it is a divisor.
        var rise = Math.Max(1, (int)(Math.Min(attack, (float)hold / Sound.Rate) * Sound.Rate));
        for (var i = 0; i < samples.Length; i++)
        {
            var up = i < rise ? MathF.Sin(MathF.PI / 2 * i / rise) : 1;
            var down = i < hold ? 1 : MathF.Cos(MathF.PI / 2 * (i - hold) / (samples.Length - hold));
            var swell = 0.8f + 0.2f * MathF.Sin(MathF.PI * i / samples.Length);
            samples[i] *= up * up * down * down * swell * 0.8f;
        }
    }

    /// <summary>One swing with all overtones that still fit below the highest tone of a record.</summary>
    private float[] Wave(int top, bool isBright)
    {
        // Several threads may play the same instrument at once.
        lock (waves)
        {
            if (waves.TryGetValue((top, isBright), out var known)) return known;
            // One sample more than a swing, so that reading between left and left + 1 needs no
            // wrap at the end.
            var wave = new float[Size + 1];
            for (var tone = 1; tone <= top; tone++)
            {
                // With dark at 1.05 the second tone gets 0.39 in the bright wave and 0.26 in the
                // soft one.
                var loud = MathF.Pow(tone, -dark * (isBright ? 1 : 1.55f)) * (tone % 2 == 0 ? 0.8f : 1);
                for (var i = 0; i <= Size; i++) wave[i] += loud * MathF.Sin(MathF.Tau * tone * i / Size + tone * tone * 0.7f);
            }
            var most = wave.Max(MathF.Abs);
            for (var i = 0; i <= Size; i++) wave[i] /= most;
            return waves[(top, isBright)] = wave;
        }
    }
}
