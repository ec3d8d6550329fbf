using Corvane3.Engine.Window;

namespace Corvane3.Tests.Engine;

/// <summary>Where tests open windows that are seen.</summary>
internal static class Display
{
    /// <summary>The settings of a window there. Skips the test on a machine without a display.</summary>
    public static WindowSettings Window(int width, int height)
    {
        var names = Environment.GetEnvironmentVariable("DISPLAY") + Environment.GetEnvironmentVariable("WAYLAND_DISPLAY");
        Assert.SkipWhen(OperatingSystem.IsLinux() && names.Length == 0, "There is no display. \"./test engine\" brings a virtual one.");
        return new WindowSettings(width, height, WaitsForScreen: false);
    }
}
