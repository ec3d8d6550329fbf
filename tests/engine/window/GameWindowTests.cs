using System.Runtime.InteropServices;
using Corvane3.Engine.Input;
using Corvane3.Engine.Window;
using SDL;
using static SDL.SDL3;

namespace Corvane3.Tests.Engine;

[Collection("Window")]
public sealed partial class GameWindowTests
{
    private const string X = "libX11.so.6";

    [Fact]
    public void A_size_stored_on_a_larger_display_shrinks_to_this_one()
    {
        using var window = new GameWindow("Tests", Display.Window(9000, 7000), new InputCollector());
        Assert.True(window.Width < 9000 && window.Height < 7000);
    }

    [Fact]
    public void A_size_that_nobody_has_chosen_grows_with_the_texts_of_the_desktop()
    {
        var settings = Display.Window(0, 0);
        SDL_SetHint(SDL_HINT_VIDEO_X11_SCALING_FACTOR, "1.1");
        try
        {
            using var window = new GameWindow("Tests", settings, new InputCollector());
            Assert.SkipWhen(SDL_GetCurrentVideoDriver() != "x11", "Only X can be told a scale.");
            Assert.Equal((1408, 792), (window.Width, window.Height));
        }
        finally
        {
            SDL_ResetHint(SDL_HINT_VIDEO_X11_SCALING_FACTOR);
        }
    }

    [Fact]
    public unsafe void A_window_that_grows_stays_on_its_display()
    {
        using var window = new GameWindow("Tests", Display.Window(320, 180), new InputCollector());
        using var opened = SDL_GetWindows();
        Assert.SkipWhen(SDL_GetCurrentVideoDriver() == "wayland", "Wayland places windows itself.");
        SDL_Rect area;
        int x, y;
        SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &area);
        window.Apply(Display.Window(area.w, area.h));
        SDL_GetWindowPosition(opened![0], &x, &y);
        Assert.InRange(x, area.x, area.x + 20);
        Assert.InRange(y, area.y, area.y + 80); // below the title bar
    }

    [Fact]
    public unsafe void A_window_that_was_drawn_larger_is_so_after_full_screen()
    {
        var settings = Display.Window(320, 180);
        using var window = new GameWindow("Tests", settings, new InputCollector());
        using var opened = SDL_GetWindows();
        SDL_SetWindowSize(opened![0], 500, 400);
        SDL_SyncWindow(opened[0]);
        window.Apply(settings with { Mode = WindowMode.Borderless });
        window.Apply(settings);
        Assert.Equal((500, 400), Size());
        window.Apply(settings);
        Assert.Equal((320, 180), Size());

        (int Width, int Height) Size()
        {
            int width, height;
            SDL_GetWindowSize(opened![0], &width, &height);
            return (width, height);
        }
    }

    [Fact]
    public unsafe void A_window_has_its_usual_size_behind_exclusive_full_screen()
    {
        using var window = new GameWindow("Tests", Display.Window(0, 0) with { Mode = WindowMode.Exclusive, IsHidden = true }, new InputCollector());
        using var opened = SDL_GetWindows();
        int width, height;
        SDL_SetWindowFullscreen(opened![0], false);
        SDL_GetWindowSize(opened[0], &width, &height);
        Assert.Equal((1280, 720), (width, height));
    }

    [Fact]
    public void A_resting_pointer_stays_where_it_is_while_the_window_grows()
    {
        var input = new InputCollector();
        using var window = new GameWindow("Tests", Display.Window(320, 180), input);
        input.MovePointer(new(100, window.Height - 30));
        window.Apply(Display.Window(400, 300));
        Assert.Equal(new(100, window.Height - 30), input.NextFrame().Pointer);
    }

    /// <summary>Without a handler, the X library ends the whole process.</summary>
    [Fact]
    public void A_request_about_a_window_that_is_gone_ends_nothing()
    {
        if (!OperatingSystem.IsLinux()) return;
        using var window = new GameWindow("Tests", Display.Window(320, 180), new InputCollector());
        var display = XOpenDisplay(0);
        _ = XMapWindow(display, 0x1FFFFFFF);
        _ = XSync(display, 0);
        _ = XCloseDisplay(display);
    }

    [LibraryImport(X)] private static partial nint XOpenDisplay(nint name);

    [LibraryImport(X)] private static partial int XMapWindow(nint display, nuint window);

    [LibraryImport(X)] private static partial int XSync(nint display, int discard);

    [LibraryImport(X)] private static partial int XCloseDisplay(nint display);
}
