namespace Corvane3.Engine.Window;

/// <summary>
/// How the window stands on the screen. The size is that of a window, or the resolution in exclusive mode. With a width of 0 it is what suits the display,
/// or its largest resolution. A hidden one needs no display. A maximized window has the size that its desktop gives it.
/// </summary>
public sealed record WindowSettings(int Width = 1280, int Height = 720, WindowMode Mode = WindowMode.Windowed,
    bool WaitsForScreen = true, bool IsHidden = false, bool IsMaximized = false);
