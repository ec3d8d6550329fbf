using Corvane3.Engine.Window;

namespace Corvane3;

/// <summary>The screen's refresh rate.</summary>
public static class DisplayRate
{
    private const int Usual = 60;

    /// <summary>Frames a second for the fastest refresh of the current resolution. A display that reports none counts as a usual one.</summary>
    public static int Max(GameWindow window) => window.MaxRefreshRate is > 0 and var rate ? (int)MathF.Ceiling(rate) : Usual;
}
