using System.Numerics;
using Corvane3.Engine.Window;

namespace Corvane3.UI;

/// <summary>The cursor over the game's window.</summary>
public sealed class WindowCursor(GameWindow window) : ICursor
{
    public bool IsVisible
    {
        get => window.IsCursorVisible;
        set => window.IsCursorVisible = value;
    }

    public void MoveTo(Vector2 pixel) => window.MoveCursor(pixel);
}
