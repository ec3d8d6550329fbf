using Corvane3.Engine.Drawing;
using Corvane3.Engine.Input;
using Corvane3.Loop;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Corvane3.Engine.Window;

/// <summary>The game's window with its OpenGL context. What the user does in it goes to an <see cref="InputCollector"/>.</summary>
public sealed unsafe partial class GameWindow : IDisposable
{
    private const SDL_InitFlags Parts = SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_GAMEPAD;
    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly InputCollector input;
    private bool isClosing;
    private bool keepsAwake;

    public GameWindow(string title, WindowSettings settings, InputCollector input)
    {
        this.input = input;
        BeginSystem(settings.IsHidden);
        settings = Fit(settings, SDL_GetPrimaryDisplay());
        Must(SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3), "OpenGL 3.3");
        Must(SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3), "OpenGL 3.3");
        Must(SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE), "OpenGL 3.3");
        // The window itself has color only: things in space are drawn into a target of their own, and drawing in software
        // skips what is covered as long as there is no depth to keep.
        Must(SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0), "A window without depth");
        Must(SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 0), "A window without depth");
        const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        var opening = settings.Width > 0 ? settings : Usual; // an exclusive window comes back to this place
        window = SDL_CreateWindow(title, opening.Width, opening.Height, Flags);
        Must(window != null, "The window cannot be opened");
        context = SDL_GL_CreateContext(window);
        Must(context != null, "OpenGL 3.3 cannot be used");
        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        Stand(settings);
        if (!settings.IsHidden) SDL_ShowWindow(window);
        ReadSize();
    }

    public GL Gl { get; }

    /// <summary>The width in pixels.</summary>
    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>The part that no notch or rounded corner covers, in pixels, y up.</summary>
    public Rect SafeArea { get; private set; }

    /// <summary>True if the window cannot be seen at the moment, so that it need not be drawn.</summary>
    public bool IsHidden
    {
        get;
        private set
        {
            field = value;
            KeepAwake(keepsAwake);
        }
    }

    /// <summary>Raised when the system lost the window's picture, so that even an unchanged one has to be drawn.</summary>
    public event Action? PictureLost;

    /// <summary>A file that the user dropped on the window.</summary>
    public event Action<string>? FileDropped;

    /// <summary>
    /// Loads the window system and OpenGL, which takes longer than all else about a window. It can be done before the settings are known.
    /// Dispose the result once the window is open, which then keeps both.
    /// </summary>
    public static IDisposable Load()
    {
        BeginSystem(isHidden: false);
        SDL_GL_LoadLibrary((byte*)null);
        return new LoadedSystem();
    }

    /// <summary>Whether the user has closed the window since the last call.</summary>
    public bool TakeClosing()
    {
        var taken = isClosing;
        isClosing = false;
        return taken;
    }

    /// <summary>Shows what was composed.</summary>
    public void Present() => SDL_GL_SwapWindow(window);

    /// <summary>Keeps the display from going dark, as in a game where one only waits. While the window is hidden, the display may do so.</summary>
    public void KeepAwake(bool on)
    {
        keepsAwake = on;
        if (on && !IsHidden) SDL_DisableScreenSaver();
        else SDL_EnableScreenSaver();
    }

    public void Dispose()
    {
        ClosePads();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(Parts);
    }

    /// <summary>
    /// Drawing in software, Mesa takes every core by itself. Whatever else runs then keeps one of its threads waiting, and the frame with it.
    /// </summary>
    private static void LeaveCoresFree()
    {
        if (OperatingSystem.IsLinux()) _ = SDL_setenv_unsafe("LP_NUM_THREADS", $"{Environment.ProcessorCount - Environment.ProcessorCount / 4}", 0);
    }

    private static void BeginSystem(bool isHidden)
    {
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, isHidden ? "offscreen,x11,wayland" : "x11,wayland");
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
        // The number pad counts as digits, or as arrows without Num Lock. A Mac has no such lock, and would type a digit and move the caret as well.
        if (!OperatingSystem.IsMacOS()) SDL_SetHint(SDL_HINT_KEYCODE_OPTIONS, "hide_numpad,french_numbers,latin_letters");
        LeaveCoresFree();
        XErrors.Survive();
        Must(SDL_Init(Parts), "No display can be used");
    }

    private void ReadSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        var before = Height;
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
        input.LiftPointer(Height - before);
        SDL_Rect safe;
        if (!SDL_GetWindowSafeArea(window, &safe)) safe = new() { w = width, h = height };
        var density = Density;
        SafeArea = new(safe.x * density, Height - (safe.y + safe.h) * density, safe.w * density, safe.h * density);
    }

    private float Density => MathF.Max(0.1f, SDL_GetWindowPixelDensity(window));

    private static void Must(bool worked, string what)
    {
        if (!worked) throw new WindowException($"{what}: {SDL_GetError()}");
    }

    private static void Should(bool worked, string what)
    {
        if (!worked) Log.Warn($"{what}: {SDL_GetError()}");
    }

    private sealed class LoadedSystem : IDisposable
    {
        public void Dispose()
        {
            SDL_GL_UnloadLibrary();
            SDL_QuitSubSystem(Parts);
        }
    }
}
