using System.Globalization;
using Corvane3.Engine.Window;

namespace Corvane3;

/// <summary>How the player wants the window to stand. Who has never chosen gets an ordinary window.</summary>
public static class StoredWindow
{
    private const string Windowed = "2";
    private const int MaxPixels = 16384; // graphics cards draw no more
    private static readonly int[] CommonHeights = [540, 720, 1080, 1200, 1440, 1600, 1800, 2160];

    public static WindowSettings Read()
    {
        if (!Config.Have(ClientOptions.ScreenMode.Key)) Config.Set(ClientOptions.ScreenMode, Windowed);
        var mode = Config.Get(ClientOptions.ScreenMode) switch { "0" => WindowMode.Exclusive, "1" => WindowMode.Borderless, _ => WindowMode.Windowed };
        var isMaximized = Config.Get(ClientOptions.Maximized);
        var (width, height) = (mode == WindowMode.Windowed ? SizeIn(ClientOptions.DrawnSize) : null) ?? SizeIn(ClientOptions.Resolution) ?? (0, 0);
        return new WindowSettings(width, height, mode, WaitsForScreen: false, IsMaximized: isMaximized); // the frame rate has its own limit
    }

    /// <summary>Remembers whether the player has maximized the window. Full screen says nothing about that.</summary>
    public static void KeepMaximized(bool isMaximized)
    {
        if (Read().Mode == WindowMode.Windowed) Config.Set(ClientOptions.Maximized, isMaximized);
    }

    /// <summary>Remembers how the player leaves the window. Its size is none for full screen.</summary>
    public static void Keep(IDisplay display)
    {
        KeepMaximized(display.IsMaximized);
        if (display.DrawnSize is { } size) Config.Set(ClientOptions.DrawnSize, SizeText(size.Width, size.Height));
    }

    public static string SizeText(int width, int height) => $"{width} x {height}";

    /// <summary>Each size of the display in landscape, after the common heights below it in the same shape.</summary>
    public static IReadOnlyList<string> SizeChoices(IEnumerable<Resolution> resolutions) =>
    [
        .. (from size in resolutions
            let longSide = Math.Max(size.Width, size.Height)
            let shortSide = Math.Min(size.Width, size.Height)
            from height in CommonHeights.Where(common => common < shortSide).Append(shortSide)
            select SizeText(longSide * height / shortSide, height)).Distinct(),
    ];

    /// <summary>The stored size; null if none was chosen, or if the text is no size.</summary>
    private static (int Width, int Height)? SizeIn(Option<string> option)
    {
        if (!Config.Have(option.Key) || Config.Get(option).Split(" x ") is not [var width, var height]) return null;
        return IsPixels(width, out var w) && IsPixels(height, out var h) ? (w, h) : null;
    }

    private static bool IsPixels(string text, out int number) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number) && number is > 0 and <= MaxPixels;
}
