using Corvane3.Engine.Drawing;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Corvane3.Engine.Window;

public sealed unsafe partial class GameWindow
{
    /// <summary>Shows a picture in the window's frame and in the list of windows.</summary>
    public void SetIcon(Texture icon)
    {
        var surface = SDL_CreateSurface(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
        var isDone = surface != null
            && icon.Image.ReadPixels(new(icon.Width, icon.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul), surface->pixels, surface->pitch)
            && SDL_SetWindowIcon(window, surface);
        Should(isDone, "The window has no icon");
        SDL_DestroySurface(surface);
    }
}
