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

    /// <summary>Reads colours that are spread evenly, "#FFE0A0 #FF8020 40% #FF8020 0%", or that name their times: "#FFF:0 #FFF:0.8 0%".</summary>
    public static Gradient Parse(string text)
    {
        var colours = new List<(Rgba Colour, float? Time)>();
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word.EndsWith('%') && colours is [.., var (faded, at)])
            {
                colours[^1] = (faded.WithAlpha(faded.A * Number(word[..^1]) / 100), at);
                continue;
            }
            var parts = word.Split(':');
            colours.Add((Rgba.Parse(parts[0]), parts.Length > 1 ? Number(parts[1]) : null));
        }
        if (colours.Count == 0) throw new FormatException("A gradient needs a colour.");
        var between = 1f / Math.Max(1, colours.Count - 1);
        return new Gradient([.. colours.Select((colour, i) => new GradientKey(colour.Time ?? i * between, colour.Colour))]);
    }

    private static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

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
