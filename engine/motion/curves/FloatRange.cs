/*
 * Holds two floats, read from text or made from a single number, and picks a random value between
 * them.
 */
using System.Globalization;

namespace Corvane3.Engine.Motion;

/// <summary>Two ends between which chance decides.</summary>
public readonly record struct FloatRange(float Least, float Most)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    /// <summary>
    /// A draw of 0.25 between 2 and 4 gives 2.5. Equal ends return at once and leave the random
    /// sequence where it was.
    /// </summary>
    public float Pick(Random random) => Least == Most ? Least : Least + (Most - Least) * random.NextSingle();

    /// <summary>Reads "2" or "0.5 2".</summary>
    public static FloatRange Parse(string text)
    {
        var numbers = Array.ConvertAll(
            text.Split(' ', StringSplitOptions.RemoveEmptyEntries), word => float.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture));
        return numbers switch
        {
            [var only] => only,
            [var least, var most] => new FloatRange(least, most),
            _ => throw new FormatException($"\"{text}\" is no range"),
        };
    }
}
