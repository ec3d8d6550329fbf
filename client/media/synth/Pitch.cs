using System.Globalization;

namespace Corvane3.Media.Synth;

/// <summary>Tones by name: "D4", "F#3", "Bb2", or a number of hertz.</summary>
internal static class Pitch
{
    private const string Steps = "C D EF G A B";

    /// <summary>The tones in which all of the game's sounds meet: D, F, G, A, C.</summary>
    private static readonly int[] Scale = [0, 3, 5, 7, 10];

    public static bool TryParse(string text, out float hertz)
    {
        hertz = 0;
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
        {
            hertz = number;
            return number > 0;
        }
        if (text.Length < 2 || Steps.IndexOf(text[0]) is var step && (step < 0 || text[0] == ' ')) return false;
        var sign = text[1] switch { '#' => 1, 'b' => -1, _ => 0 };
        if (!int.TryParse(text.AsSpan(sign == 0 ? 1 : 2), NumberStyles.None, CultureInfo.InvariantCulture, out var octave)) return false;
        hertz = Of(step + sign + 12 * (octave + 1));
        return true;
    }

    /// <summary>The frequency of a key by its number; 69 is the A of 440 hertz.</summary>
    public static float Of(float key) => 440 * MathF.Pow(2, (key - 69) / 12);

    /// <summary>The factor that raises a frequency by so many steps of the common scale.</summary>
    public static float Up(int steps)
    {
        var octave = (int)MathF.Floor((float)steps / Scale.Length);
        var step = steps - octave * Scale.Length;
        return MathF.Pow(2, octave + Scale[step] / 12f);
    }
}
