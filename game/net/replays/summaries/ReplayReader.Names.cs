using System.Globalization;
using System.Text.RegularExpressions;

namespace Kestrel.Replays;

public static partial class ReplayReader
{
    internal const string Ending = ".zrp";

    /// <summary>Replays that were stored by themselves are named by the time; lists show that shorter.</summary>
    /// <param name="saved">When the file was written. The name has no year, so one that is over is taken from here.</param>
    public static string? DisplayName(string? name, DateTime? saved = null)
    {
        if (string.IsNullOrEmpty(name)) return name;
        if (name.EndsWith(Ending, StringComparison.Ordinal)) name = name[..^Ending.Length];
        if (TimeStampName().Match(name) is not { Success: true } stamp) return name;

        int month = Number(1), day = Number(2), hour = Number(3), minute = Number(4);
        if (month is < 1 or > 12 || day is < 1 or > 31 || hour > 23 || minute > 59) return name;
        var counter = stamp.Groups[6].Success ? " " + stamp.Groups[6].Value : "";
        var shownHour = hour % 12 == 0 ? 12 : hour % 12;
        var year = saved is { } time && time.Year != DateTime.Now.Year ? $"{time.Year}-" : "";
        return string.Create(CultureInfo.InvariantCulture,
            $"{year}{month:00}-{day:00} · {shownHour}:{minute:00} {(hour < 12 ? "AM" : "PM")}{counter}");

        int Number(int group) => int.Parse(stamp.Groups[group].Value, CultureInfo.InvariantCulture);
    }

    [GeneratedRegex(@"^([0-9]{2})-([0-9]{2})[「\[]([0-9]{2})\D{1,2}([0-9]{2})\D{1,2}([0-9]{2})[」\]]\s*(\([0-9]+\))?$")]
    private static partial Regex TimeStampName();
}
