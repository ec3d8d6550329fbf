using Corvane3.Engine.Sound;
using Kestrel.Characters;

namespace Corvane3.Media.Synth;

/// <summary>Speaks a text as a few wordless syllables: a buzz through two formant filters. The same text and timbre always sound the same.</summary>
internal static class Babble
{
    /// <summary>The duel waits for some voices, so long texts are not spoken to their end.</summary>
    private const float MaxSeconds = 1.05f;

    private const float Volume = 0.1f, OnsetShare = 0.18f, FormantWidth = 0.22f;

    /// <summary>The two formants of a, e, i, o and u in hertz.</summary>
    private static readonly (float Low, float High)[] Vowels = [(760, 1250), (500, 1900), (320, 2350), (500, 900), (350, 800)];

    public static SoundClip Speak(string name, string text, VoiceTimbre timbre)
    {
        var pace = Math.Clamp(timbre.Pace, 3, 16);
        var vowels = VowelsOf(text).Take((int)(MaxSeconds * pace)).DefaultIfEmpty().ToList();
        using var sound = new Sound();
        var noise = new NoiseSource(NoiseSource.Seed(text));
        var ending = text.TrimEnd().LastOrDefault() switch { '?' or '？' => 1f, '!' or '！' => 0.4f, _ => -0.7f };
        var tone = 0f;
        foreach (var (index, vowel) in vowels.Index())
        {
            var isLast = index == vowels.Count - 1;
            var next = Math.Clamp(timbre.Lilt, 0, 12) * (isLast ? ending : noise.Next() / 2);
            var pitch = Math.Clamp(timbre.Pitch, 50, 600);
            var note = new Note(pitch * MathF.Pow(2, tone / 12), pitch * MathF.Pow(2, next / 12), (isLast ? 1.6f : 0.75f + 0.2f * noise.Part()) / pace);
            using var syllable = Syllable(note, Vowels[vowel], timbre, ref noise);
            sound.Add(syllable.All, index / pace, index % 2 == 0 ? 1 : 0.75f);
            tone = next;
        }
        Loudness.Set(sound, Volume);
        return SoundClip.Decode(name, WavWriter.Write(sound));
    }

    /// <summary>One for each run of Latin vowels, and one for each letter of a script without them.</summary>
    private static IEnumerable<int> VowelsOf(string text)
    {
        var previous = -1;
        foreach (var letter in text)
        {
            var vowel = "aeiou".IndexOf(char.ToLowerInvariant(letter));
            if (vowel >= 0 && previous < 0) yield return vowel;
            else if (!char.IsAscii(letter) && char.IsLetter(letter)) yield return letter % Vowels.Length;
            previous = vowel;
        }
    }

    private static Tape<float> Syllable(Note note, (float Low, float High) vowel, VoiceTimbre timbre, ref NoiseSource noise)
    {
        var tape = new Tape<float>(note.Frames);
        var samples = tape.All;
        var (size, breath) = (Math.Clamp(timbre.Size, 0.6f, 1.6f), Math.Clamp(timbre.Breath, 0, 1));
        var (low, high, consonant) = (new Band(), new Band(), new Band());
        low.Tune(vowel.Low / size, FormantWidth);
        high.Tune(vowel.High / size, FormantWidth);
        consonant.Tune(1500 + 3500 * noise.Part(), 0.8f);
        var phase = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            var share = (float)i / samples.Length;
            phase = (phase + note.HertzAt(share) / Sound.Rate) % 1;
            var source = (1 - 2 * phase) * (1 - breath) + noise.Next() * breath;
            var voiced = low.Pass(source) + 0.6f * high.Pass(source) + 0.12f * (1 - breath) * MathF.Sin(MathF.Tau * phase);
            var onset = share < OnsetShare ? MathF.Sin(MathF.PI * share / OnsetShare) : 0;
            samples[i] = voiced * Math.Min(1, share / OnsetShare) * Math.Min(1, (1 - share) * 3) + 0.08f * onset * consonant.Pass(noise.Next());
        }
        return tape;
    }
}
