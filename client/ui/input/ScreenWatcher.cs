using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Tells of another size of the screen or of the part of it that nothing covers, and carries the news that concern all views.</summary>
public sealed class ScreenWatcher
{
    private readonly SceneTree tree;
    private Vector2 size;
    private Rect safeArea;

    internal ScreenWatcher(SceneTree tree)
    {
        this.tree = tree;
        (size, safeArea) = (Size, SafeArea);
    }

    public Action? SafeAreaUpdated;
    public Action? ResolutionChanged;
    public Action? LanguageChanged;
    public Action? VideoCardConfigChanged;

    /// <summary>Returns the part of the window that nothing covers. Null if all of it is free.</summary>
    public Func<Rect>? SafeAreaSource { get; set; }

    /// <summary>The size in pixels.</summary>
    public Vector2 Size => tree.ScreenSize;

    public Rect SafeArea => SafeAreaSource?.Invoke() ?? new Rect(0, 0, Size.X, Size.Y);

    internal void Step()
    {
        var isResized = size != Size;
        if (isResized || safeArea != SafeArea)
        {
            (size, safeArea) = (Size, SafeArea);
            SafeAreaUpdated?.Invoke();
        }
        if (isResized) ResolutionChanged?.Invoke();
    }
}
