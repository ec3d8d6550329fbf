using System.Globalization;

namespace Corvane3.Engine.Layout;

/// <summary>A length in units, or as a part of the box around it, or left to the content.</summary>
public readonly record struct FlexLength(float Value, FlexUnit Unit)
{
    /// <summary>A length that depends on the content.</summary>
    public static readonly FlexLength Auto;

    public static implicit operator FlexLength(float units) => new(units, FlexUnit.Units);

    internal static FlexLength Percent(float percent) => new(percent, FlexUnit.Percent);

    /// <summary>Reads "auto", "50%", "12" and "12px".</summary>
    public static bool TryParse(string text, out FlexLength length)
    {
        length = Auto;
        text = text.Trim();
        if (text == "auto") return true;
        var unit = text.EndsWith('%') ? FlexUnit.Percent : FlexUnit.Units;
        if (text.EndsWith("px", StringComparison.Ordinal)) text = text[..^2];
        if (!float.TryParse(text.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out var value)) return false;
        length = new FlexLength(value, unit);
        return true;
    }

    /// <summary>Returns the length in units for a box of this size. Null for a share of an unknown length, which leaves it to the content.</summary>
    internal float? In(float? around) => Unit switch
    {
        FlexUnit.Units => Value,
        FlexUnit.Percent => around * Value / 100,
        _ => null,
    };
}
