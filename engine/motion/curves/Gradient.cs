using System.Globalization;
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>A color that changes over a life, from 0 to 1.</summary>
public sealed class Gradient
{
    private readonly GradientKey[] keys;

    public Gradient(params ReadOnlySpan<GradientKey> keys)
    {
        if (keys.IsEmpty) throw new ArgumentException("A gradient needs a color.");
        this.keys = [.. keys];
    }

    /// <summary>Multiplied into the opacity of the colors, so that either can change without the other.</summary>
    public Curve? Opacity { get; init; }

    public Rgba At(float share)
    {
        var color = ColorAt(share);
        return Opacity is null ? color : color.WithAlpha(color.A * Opacity.At(share));
    }

    /// <summary>The same course of opacity in one color.</summary>
    public Gradient In(Rgba color)
    {
        var opacity = Opacity ?? new Curve(Array.ConvertAll(keys, key => new CurveKey(key.Time, key.Color.A)));
        return new Gradient(new GradientKey(0, color)) { Opacity = opacity };
    }

    /// <summary>Reads colors that are spread evenly, "#FFE0A0 #FF8020 40% #FF8020 0%", or that name their times: "#FFF:0 #FFF:0.8 0%".</summary>
    public static Gradient Parse(string text)
    {
        var colors = new List<(Rgba Color, float? Time)>();
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word.EndsWith('%') && colors is [.., var (faded, at)])
            {
                colors[^1] = (faded.WithAlpha(faded.A * Number(word[..^1]) / 100), at);
                continue;
            }
            var parts = word.Split(':');
            colors.Add((Rgba.Parse(parts[0]), parts.Length > 1 ? Number(parts[1]) : null));
        }
        if (colors.Count == 0) throw new FormatException("A gradient needs a color.");
        var between = 1f / Math.Max(1, colors.Count - 1);
        return new Gradient([.. colors.Select((color, i) => new GradientKey(color.Time ?? i * between, color.Color))]);
    }

    private static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    private Rgba ColorAt(float share)
    {
        if (share <= keys[0].Time) return keys[0].Color;
        for (var i = 1; i < keys.Length; i++)
        {
            var (from, to) = (keys[i - 1], keys[i]);
            if (share < to.Time) return Rgba.Lerp(from.Color, to.Color, (share - from.Time) / (to.Time - from.Time));
        }
        return keys[^1].Color;
    }
}
