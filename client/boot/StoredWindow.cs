using System.Globalization;
using Corvane3.Engine.Window;

namespace Corvane3;

/// <summary>How the player wants the window to stand. Who has never chosen gets an ordinary window.</summary>
public static class StoredWindow
{
    private const string ModeKey = "ScreenMode";
    private const string SizeKey = "Resolution";
    private const string Windowed = "2";
    private const int MaxPixels = 16384; // graphics cards draw no more

    public static WindowSettings Read()
    {
        if (!Config.Have(ModeKey)) Config.Set(ModeKey, Windowed);
        var mode = Config.Get(ModeKey) switch { "0" => WindowMode.Exclusive, "1" => WindowMode.Borderless, _ => WindowMode.Windowed };
        return Size is var (width, height) ? new WindowSettings(width, height, mode) : new WindowSettings(Mode: mode);
    }

    /// <summary>None while nobody has chosen one, or when the text is no size.</summary>
    private static (int Width, int Height)? Size
    {
        get
        {
            if (!Config.Have(SizeKey) || Config.Get(SizeKey).Split(" x ") is not [var width, var height]) return null;
            return IsPixels(width, out var w) && IsPixels(height, out var h) ? (w, h) : null;
        }
    }

    private static bool IsPixels(string text, out int number) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number) && number is > 0 and <= MaxPixels;
}
