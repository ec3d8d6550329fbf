using System.Numerics;
using Corvane3.Engine.Drawing;
using SDL;
using static SDL.SDL3;

namespace Corvane3.Engine.Window;

public sealed unsafe partial class GameWindow
{
    public bool IsCursorVisible
    {
        get => SDL_CursorVisible();
        set => _ = value ? SDL_ShowCursor() : SDL_HideCursor();
    }

    /// <summary>Puts the mouse on a pixel of the window, y up.</summary>
    public void MoveCursor(Vector2 pixel) => SDL_WarpMouseInWindow(window, MathF.Floor(pixel.X / Density), MathF.Floor((Height - pixel.Y) / Density));

    /// <summary>Starts text input. An input method may show its choices at the area (pixels, y up).</summary>
    public void BeginTyping(Rect area)
    {
        var density = Density;
        var place = new SDL_Rect
        {
            x = (int)(area.Left / density), y = (int)((Height - area.Top) / density), w = (int)(area.Width / density), h = (int)(area.Height / density),
        };
        SDL_SetTextInputArea(window, &place, 0);
        if (!SDL_TextInputActive(window)) SDL_StartTextInput(window);
    }

    public void EndTyping() => SDL_StopTextInput(window);
}
