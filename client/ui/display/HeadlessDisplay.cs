using Corvane3.Engine.Drawing;
using Corvane3.Engine.Window;

namespace Corvane3;

/// <summary>The display of tests and scripted runs: it only records what it is given.</summary>
public sealed class HeadlessDisplay : IDisplay
{
    public IReadOnlyList<Resolution> Resolutions { get; } = [new(1920, 1080)];

    public DrawingQuality Quality { get; set; } = DrawingQuality.Levels[0];

    public WindowSettings? Window { get; private set; }

    public bool IsMaximized { get; set; }

    public Resolution? DrawnSize { get; set; }

    public void Apply(WindowSettings window) => Window = window;
}
