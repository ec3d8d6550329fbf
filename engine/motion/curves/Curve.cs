using System.Globalization;
using Corvane3.Loop;

namespace Corvane3.Engine.Motion;

/// <summary>A number that changes over time. Before the first key and behind the last one it stands still.</summary>
public sealed class Curve
{
    private readonly CurveKey[] keys;

    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        if (keys.IsEmpty) throw new ArgumentException("A curve needs a key.");
        this.keys = [.. keys];
        for (var i = 1; i < keys.Length; i++)
            if (keys[i].Time < keys[i - 1].Time) throw new ArgumentException("The keys of a curve stand in the order of their times.");
    }

    /// <summary>Makes a curve from one value to another, between the times 0 and 1.</summary>
    public Curve(float from, float to, Ease ease = Ease.Linear) : this(new CurveKey(0, from), new CurveKey(1, to, ease))
    {
    }

    /// <summary>The time of the last key.</summary>
    public float Length => keys[^1].Time;

    public float At(float time)
    {
        var next = FirstBehind(time);
        if (next == 0) return keys[0].Value;
        if (next == keys.Length) return keys[^1].Value;
        var (from, to) = (keys[next - 1], keys[next]);
        var share = (time - from.Time) / (to.Time - from.Time);
        if (to.Ease != Ease.Linear) share = (float)Easing.At(to.Ease, share);
        return from.Value + (to.Value - from.Value) * share;
    }

    /// <summary>Reads keys such as "0:1 0.5:2 0.8:0:OutCubic". A number alone is the value at all times.</summary>
    public static Curve Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words is [var only] && !only.Contains(':')) return new Curve(new CurveKey(0, Number(only)));
        try
        {
            return new Curve(Array.ConvertAll(words, ParseKey));
        }
        catch (ArgumentException problem)
        {
            throw new FormatException($"\"{text}\" is no curve: {problem.Message}");
        }
    }

    private static CurveKey ParseKey(string word) => word.Split(':') switch
    {
        [var time, var value] => new CurveKey(Number(time), Number(value)),
        [var time, var value, var ease] => new CurveKey(Number(time), Number(value), Enum.Parse<Ease>(ease, ignoreCase: true)),
        _ => throw new FormatException($"\"{word}\" is no key of a curve"),
    };

    private static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    private int FirstBehind(float time)
    {
        int low = 0, high = keys.Length;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (keys[middle].Time > time) high = middle;
            else low = middle + 1;
        }
        return low;
    }
}
