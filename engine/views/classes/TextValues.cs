using System.Globalization;
using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Meshes;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;
using Corvane3.Loop;

namespace Corvane3.Engine.Views;

/// <summary>
/// Reads values from text by the type of the field that takes them. Numbers stand side by side, "12 8"; a single one
/// counts for all. Others add the types they know.
/// </summary>
public sealed class TextValues
{
    private readonly Dictionary<Type, Func<string, object?>> readers = [];

    public TextValues()
    {
        Add(text => text);
        Add(text => text switch { "true" => true, "false" => false, _ => throw new FormatException() });
        AddInteger<sbyte>();
        AddInteger<byte>();
        AddInteger<short>();
        AddInteger<ushort>();
        AddInteger<int>();
        AddInteger<uint>();
        AddInteger<long>();
        AddInteger<ulong>();
        Add(char.Parse);
        Add(text => Numbers(text, 1)[0]);
        Add(text => (double)Numbers(text, 1)[0]);
        Add(text => new Vector2(Numbers(text, 2)));
        Add(text => new Vector3(Numbers(text, 3)));
        Add(text => text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => int.Parse(word, CultureInfo.InvariantCulture)).ToList());
        Add(ReadVector4);
        Add(text => Euler.ToRotation(new Vector3(Numbers(text, 3))));
        Add(ReadColor);
        Add(ReadEdges);
        Add(text => FlexLength.TryParse(text, out var length) ? length : throw new FormatException());
        Add(text => new TextOutline(ReadColor(Split(text).Color), Numbers(Split(text).Numbers, 1)[0]));
        Add(ReadShadow);
        Add(ReadMaterial);
        Add(Shapes.Parse);
        Add(FloatRange.Parse);
        Add(Curve.Parse);
        Add(Gradient.Parse);
    }

    public void Add<T>(Func<string, T> read) => readers[typeof(T)] = text => read(text);

    /// <summary>Reads a value. False if the text is none, or if the type has no text form.</summary>
    public bool TryRead(string text, Type type, out object? value)
    {
        value = null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum) return Enum.TryParse(type, text, ignoreCase: true, out value) && !char.IsAsciiDigit(text[0]);
        if (!readers.TryGetValue(type, out var read)) return false;
        try
        {
            value = read(text);
            return true;
        }
        catch (Exception problem) when (problem is FormatException or OverflowException)
        {
            return false;
        }
    }

    /// <summary>Reads as many numbers as are wanted. A single one counts for all; of three, the last may be missing and is 0.</summary>
    internal static float[] Numbers(string text, int count)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = Array.ConvertAll(words, word => float.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture));
        if (numbers.Length == 1) return [.. Enumerable.Repeat(numbers[0], count)];
        if (count == 3 && numbers.Length == 2) return [.. numbers, 0];
        return numbers.Length == count ? numbers : throw new FormatException();
    }

    /// <summary>"12" all round, "24 12" sides and heights, or left, top, right and bottom.</summary>
    internal static Edges ReadEdges(string text)
    {
        var numbers = Numbers(text, text.Trim().Count(' ') > 1 ? 4 : 2);
        return numbers.Length == 2 ? new Edges(numbers[0], numbers[0], numbers[1], numbers[1]) : new Edges(numbers[0], numbers[2], numbers[1], numbers[3]);
    }

    private void AddInteger<T>() where T : IBinaryInteger<T> => Add(text => T.Parse(text, NumberStyles.Integer, CultureInfo.InvariantCulture));

    /// <summary>"#D8B26A", or with a share of its opacity "#D8B26A 40%".</summary>
    private static Rgba ReadColor(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var color = words.Length > 0 && words[0].StartsWith('#') ? Rgba.Parse(words[0]) : throw new FormatException();
        foreach (var share in words.AsSpan(1))
            color = share.EndsWith('%') ? color.WithAlpha(color.A * Numbers(share[..^1], 1)[0] / 100) : throw new FormatException();
        return color;
    }

    private static Vector4 ReadVector4(string text)
    {
        if (!text.StartsWith('#')) return new Vector4(Numbers(text, 4));
        var color = ReadColor(text);
        return new Vector4(color.R, color.G, color.B, color.A);
    }

    /// <summary>Reads a shadow's color, offset and blur: "#000000 60% 0 -4 10".</summary>
    private static TextShadow ReadShadow(string text)
    {
        var (color, rest) = Split(text);
        var numbers = Numbers(rest, 3);
        return new TextShadow(ReadColor(color), new Vector2(numbers[0], numbers[1]), numbers[2]);
    }

    /// <summary>A shader with values for its properties: "Surface Metal=1 Smooth=0.7", and with "Add" or another blend.</summary>
    private static Material ReadMaterial(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var material = new Material(words.Length > 0 ? words[0] : throw new FormatException());
        foreach (var word in words.AsSpan(1))
        {
            var parts = word.Split('=');
            if (parts.Length == 1) material.Blend = Enum.TryParse<Blend>(word, out var blend) ? blend : throw new FormatException();
            else if (parts[1].StartsWith('#')) material.Set(parts[0], ReadColor(parts[1]));
            else material.Set(parts[0], Numbers(parts[1], 1)[0]);
        }
        return material;
    }

    /// <summary>Parts a color with its shares from the numbers behind it.</summary>
    private static (string Color, string Numbers) Split(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var color = words.TakeWhile(word => word.StartsWith('#') || word.EndsWith('%')).Count();
        return (string.Join(' ', words[..color]), string.Join(' ', words[color..]));
    }
}
