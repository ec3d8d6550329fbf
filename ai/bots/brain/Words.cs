using System.Globalization;

namespace Kestrel.Bot;

internal static class Words
{
    /// <summary>A word of a rules file as it is compared.</summary>
    public static string Fold(string? word) => word?.Trim().ToLowerInvariant() ?? "";

    public static string Of<T>(T value) where T : Enum => Fold(value.ToString());

    /// <summary>A score as logs show it.</summary>
    public static string Whole(float score) => float.IsFinite(score) ? ((long)MathF.Round(score)).ToString(CultureInfo.InvariantCulture) : "x";
}
