using Corvane3.Loop;
using SDL;
using static SDL.SDL3;

namespace Corvane3.Engine.Window;

public sealed unsafe partial class GameWindow
{
    /// <summary>What fits on every display.</summary>
    private static readonly WindowSettings Usual = new();

    /// <summary>The size that the window got last. The player may have drawn it larger since, and finds it so after full screen.</summary>
    private (int Width, int Height) given;

    private WindowMode mode;

    /// <summary>The sizes that the window's display can show, the largest first.</summary>
    public IReadOnlyList<Resolution> Resolutions =>
    [
        .. Modes.GroupBy(mode => (mode.Width, mode.Height)).Select(same => same.MaxBy(mode => mode.Refresh))
            .OrderByDescending(mode => mode.Width).ThenByDescending(mode => mode.Height),
    ];

    /// <summary>The fastest refresh that the display offers at its current resolution, in hertz; 0 if unknown.</summary>
    public float MaxRefreshRate
    {
        get
        {
            var current = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return current is null ? 0 : Math.Max(current->refresh_rate, RefreshRateAt(current->w, current->h));
        }
    }

    public bool IsMaximized => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;

    /// <summary>The size that the player has drawn the window to. Null if it has the one that it was given, or fills the screen.</summary>
    public Resolution? DrawnSize
    {
        get
        {
            int width, height;
            if (mode != WindowMode.Windowed || IsMaximized || !SDL_GetWindowSize(window, &width, &height) || (width, height) == given) return null;
            return new(width, height);
        }
    }

    /// <summary>Changes mode and size while the game runs. What the display cannot do is left out, with a line in the log.</summary>
    public void Apply(WindowSettings settings)
    {
        var display = SDL_GetDisplayForWindow(window);
        Stand(Fit(settings, display));
        SDL_SyncWindow(window);
        if (settings is { Mode: WindowMode.Windowed, IsMaximized: false, IsHidden: false }) KeepOn(display);
        ReadSize();
    }

    /// <summary>Moves a window that has grown beyond the edge of its display. If it does not fit, its title bar stays in reach.</summary>
    private void KeepOn(SDL_DisplayID display)
    {
        SDL_Rect area;
        int x, y, width, height, top = 0, left = 0, bottom = 0, right = 0;
        if (!SDL_GetDisplayUsableBounds(display, &area) || !SDL_GetWindowPosition(window, &x, &y) || !SDL_GetWindowSize(window, &width, &height)) return;
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right); // not every system tells them
        var insideX = Math.Max(area.x + left, Math.Min(x, area.x + area.w - right - width));
        var insideY = Math.Max(area.y + top, Math.Min(y, area.y + area.h - bottom - height));
        if ((insideX, insideY) == (x, y) || !SDL_SetWindowPosition(window, insideX, insideY)) return; // Wayland places windows itself
        SDL_SyncWindow(window);
    }

    /// <summary>
    /// A size that was chosen on a larger display shrinks to this one. One that nobody has chosen grows with the desktop's texts, as long as there is room.
    /// An exclusive window switches the display instead.
    /// </summary>
    private static WindowSettings Fit(WindowSettings settings, SDL_DisplayID display)
    {
        const float Room = 0.8f;
        var bounds = default(SDL_Rect);
        if (settings.IsHidden || settings.Mode == WindowMode.Exclusive) return settings;
        var isKnown = SDL_GetDisplayBounds(display, &bounds);
        if (settings.Width == 0)
        {
            var largest = Room * Math.Min((float)bounds.w / Usual.Width, (float)bounds.h / Usual.Height);
            var scale = Math.Max(1, Math.Min(largest, SDL_GetDisplayContentScale(display)));
            settings = settings with { Width = (int)(Usual.Width * scale), Height = (int)(Usual.Height * scale) };
        }
        return isKnown ? settings with { Width = Math.Min(settings.Width, bounds.w), Height = Math.Min(settings.Height, bounds.h) } : settings;
    }

    private void Stand(WindowSettings settings)
    {
        if (settings is { Mode: WindowMode.Exclusive, Width: 0 } && Resolutions is [var largest, ..])
            settings = settings with { Width = largest.Width, Height = largest.Height };
        var (width, height) = (Math.Max(320, settings.Width), Math.Max(180, settings.Height));
        if (settings.Mode == WindowMode.Exclusive) SwitchDisplay(width, height);
        else Should(SDL_SetWindowFullscreenMode(window, null), "The desktop's resolution cannot be used");
        var isReturning = mode != WindowMode.Windowed && (width, height) == given;
        mode = settings.Mode;
        Should(SDL_SetWindowFullscreen(window, settings.Mode != WindowMode.Windowed), $"The window cannot become {settings.Mode}");
        if (settings.Mode == WindowMode.Windowed && (!isReturning || settings.IsMaximized)) Resize(width, height, settings.IsMaximized);
        SDL_GL_SetSwapInterval(settings.WaitsForScreen ? 1 : 0); // a virtual screen has no rhythm to wait for
    }

    /// <summary>A maximized window keeps its size until it is an ordinary one again.</summary>
    private void Resize(int width, int height, bool isMaximized)
    {
        if (IsMaximized && !isMaximized)
        {
            Should(SDL_RestoreWindow(window), "The window stays maximized");
            SDL_SyncWindow(window);
        }
        Should(SDL_SetWindowSize(window, width, height), $"The window cannot be {width}x{height}");
        given = (width, height);
        if (isMaximized) Should(SDL_MaximizeWindow(window), "The window cannot be maximized");
    }

    /// <summary>Each size once for every refresh rate.</summary>
    private List<Resolution> Modes
    {
        get
        {
            using var modes = SDL_GetFullscreenDisplayModes(SDL_GetDisplayForWindow(window));
            var found = new List<Resolution>();
            if (modes != null) foreach (var mode in modes) found.Add(new(mode.w, mode.h, mode.refresh_rate));
            return found;
        }
    }

    private float RefreshRateAt(int width, int height)
    {
        var fastest = 0f;
        foreach (var mode in Modes) if ((mode.Width, mode.Height) == (width, height)) fastest = Math.Max(fastest, mode.Refresh);
        return fastest;
    }

    private void SwitchDisplay(int width, int height)
    {
        SDL_DisplayMode mode;
        var display = SDL_GetDisplayForWindow(window);
        if (!SDL_GetClosestFullscreenDisplayMode(display, width, height, RefreshRateAt(width, height), true, &mode))
        {
            Log.Warn($"The display has no resolution of {width}x{height}; it keeps its own.");
            SDL_SetWindowFullscreenMode(window, null);
            return;
        }
        if ((mode.w, mode.h) != (width, height)) Log.Warn($"The display has no resolution of {width}x{height}; it takes {mode.w}x{mode.h}.");
        Should(SDL_SetWindowFullscreenMode(window, &mode), $"The display cannot show {mode.w}x{mode.h}");
    }
}
