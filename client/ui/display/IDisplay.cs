using Corvane3.Engine.Drawing;
using Corvane3.Engine.Window;

namespace Corvane3;

/// <summary>The window and the renderer, as far as the settings change them.</summary>
public interface IDisplay
{
    /// <summary>The sizes that the display can show.</summary>
    IReadOnlyList<Resolution> Resolutions { get; }

    DrawingQuality Quality { get; set; }

    bool IsMaximized { get; }

    /// <summary>Null unless the player has drawn the window to another size.</summary>
    Resolution? DrawnSize { get; }

    void Apply(WindowSettings window);
}
