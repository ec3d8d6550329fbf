using System.Numerics;

namespace Corvane3.UI;

/// <summary>The mouse cursor on the screen.</summary>
public interface ICursor
{
    bool IsVisible { get; set; }

    /// <summary>Puts it on a pixel of the window, y up.</summary>
    void MoveTo(Vector2 pixel);
}
