using System.Globalization;

namespace Kestrel.Bot;

internal static class Words
{
    /// <summary>Trims a word of a rules file and makes it lower case, for comparing.</summary>
    public static string Fold(string? word) => word?.Trim().ToLowerInvariant() ?? "";

    public static string Of<T>(T value) where T : Enum => Fold(value.ToString());

    /// <summary>Formats a score for the log, without decimals.</summary>
    public static string Whole(float score) => float.IsFinite(score) ? ((long)MathF.Round(score)).ToString(CultureInfo.InvariantCulture) : "x";
}
