using System.Globalization;
using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>Reads the number fields of forms.</summary>
public static class NumberFields
{
    /// <summary>A text that is no number in the range is replaced by the fallback, in the field too.</summary>
    public static int ReadNumber(this TextInput field, int min, int max, int fallback)
    {
        if (int.TryParse(field.Text, CultureInfo.InvariantCulture, out var number) && number >= min && number <= max) return number;
        field.Text = $"{fallback}";
        return fallback;
    }
}
