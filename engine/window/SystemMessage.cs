using System.Text.RegularExpressions;
using static SDL.SDL3;

namespace Corvane3.Engine.Window;

/// <summary>A message box of the system, for a program that has no window of its own yet.</summary>
public static partial class SystemMessage
{
    /// <summary>Returns when the user has closed it, and at once where there is no display.</summary>
    public static unsafe void Show(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, Wrap(text), null);

    /// <summary>Breaks long lines between words, since on Linux the box is as wide as its longest line.</summary>
    internal static string Wrap(string text) => TooLong().Replace(text, "$1\n");

    [GeneratedRegex("(?=.{81})(.{1,80}) ")]
    private static partial Regex TooLong();
}
