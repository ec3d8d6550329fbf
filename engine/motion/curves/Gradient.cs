using System.Globalization;
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>A colour that changes over a life, from 0 to 1.</summary>
public sealed class Gradient
{
    private readonly GradientKey[] keys;

    public Gradient(params ReadOnlySpan<GradientKey> keys)
    {
        if (keys.IsEmpty) throw new ArgumentException("A gradient needs a colour.");
        this.keys = [.. keys];
    }

    public ReadOnlySpan<GradientKey> Keys => keys;

    /// <summary>Multiplied into the opacity of the colours, so that either can change without the other.</summary>
    public Curve? Opacity { get; init; }

    public Rgba At(float share)
    {
        var colour = ColourAt(share);
        return Opacity is null ? colour : colour.WithAlpha(colour.A * Opacity.At(share));
    }

    /// <summary>The same course of opacity in one colour.</summary>
    public Gradient In(Rgba colour)
    {
        var opacity = Opacity ?? new Curve(Array.ConvertAll(keys, key => new CurveKey(key.Time, key.Colour.A)));
        return new Gradient(new GradientKey(0, colour)) { Opacity = opacity };
    }

    /// <summary>Reads colours that are spread evenly, "#FFE0A0 #FF8020 #FF802000", or that name their times: "#FFF:0 #FFF0:0.8".</summary>
    public static Gradient Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0) throw new FormatException("A gradient needs a colour.");
        var keys = new GradientKey[words.Length];
        for (var i = 0; i < words.Length; i++)
        {
            var parts = words[i].Split(':');
            var time = parts.Length > 1 ? float.Parse(parts[1], NumberStyles.Float, CultureInfo.InvariantCulture) : i / MathF.Max(1, words.Length - 1);
            keys[i] = new GradientKey(time, Rgba.Parse(parts[0]));
        }
        return new Gradient(keys);
    }

    private Rgba ColourAt(float share)
    {
        if (share <= keys[0].Time) return keys[0].Colour;
        for (var i = 1; i < keys.Length; i++)
        {
            var (from, to) = (keys[i - 1], keys[i]);
            if (share < to.Time) return Rgba.Lerp(from.Colour, to.Colour, (share - from.Time) / (to.Time - from.Time));
        }
        return keys[^1].Colour;
    }
}
