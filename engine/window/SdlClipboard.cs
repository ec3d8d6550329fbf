using Corvane3.Engine.Events;
using Corvane3.Loop;
using static SDL.SDL3;

namespace Corvane3.Engine.Window;

/// <summary>The clipboard that all programs share.</summary>
internal sealed class SdlClipboard : IClipboard
{
    public string Text
    {
        get => SDL_GetClipboardText() ?? "";
        set
        {
            if (!SDL_SetClipboardText(value)) Log.Warn($"The clipboard cannot be written: {SDL_GetError()}");
        }
    }
}
