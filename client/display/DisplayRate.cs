using Corvane3.Engine.Window;
using Corvane3.Loop;

namespace Corvane3;

/// <summary>The screen's refresh rate.</summary>
public static class DisplayRate
{
    /// <summary>Aims the frame rate at the fastest refresh of the current resolution. A display that reports none changes nothing.</summary>
    public static void RequestMax(GameWindow window, FrameLoop loop)
    {
        if (window.MaxRefreshRate is > 0 and var rate) loop.FrameRate = (int)MathF.Ceiling(rate);
    }
}
