using System.Globalization;

namespace Corvane3;

/// <summary>Which of two versions is the newer one.</summary>
public static class VersionComparer
{
    /// <summary>Compares part by part, as numbers where both are. A missing part counts as 0.</summary>
    public static bool IsNewer(string remote, string local)
    {
        var (theirs, ours) = (remote.Split('.'), local.Split('.'));
        for (var i = 0; i < Math.Max(theirs.Length, ours.Length); i++)
        {
            var order = Compare(theirs.ElementAtOrDefault(i) ?? "0", ours.ElementAtOrDefault(i) ?? "0");
            if (order != 0) return order > 0;
        }
        return false;
    }

    private static int Compare(string a, string b) =>
        IsNumber(a, out var first) && IsNumber(b, out var second) ? first.CompareTo(second) : string.CompareOrdinal(a, b);

    private static bool IsNumber(string part, out int number) => int.TryParse(part, NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
