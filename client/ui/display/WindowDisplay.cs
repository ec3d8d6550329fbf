using Corvane3.Engine.Drawing;
using Corvane3.Engine.Window;

namespace Corvane3;

/// <summary>The display of a game that runs in a window.</summary>
internal sealed class WindowDisplay(GameHost host) : IDisplay
{
    public IReadOnlyList<Resolution> Resolutions => host.Window.Resolutions;

    public DrawingQuality Quality
    {
        get => host.Quality;
        set => host.Quality = value;
    }

    public bool IsMaximized => host.Window.IsMaximized;

    public Resolution? DrawnSize => host.Window.DrawnSize;

    public void Apply(WindowSettings window) => host.Window.Apply(window);
}
