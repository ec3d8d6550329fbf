/*
 * Works out which rows of each tracked scroll box are in sight and publishes them to the page as a
 * global. Track registers a class name, and each Tick finds its box through Resolve, turns the
 * scroll position into "first,count" and sets the global only if that text has changed. Scrolling
 * within one row therefore does not disturb the page.
 */
using System.Globalization;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Pages;

namespace Corvane3.UI;

/// <summary>Tells a page which rows of its long lists are in sight, so that it draws no others.</summary>
public sealed class ReactScrollTracker(PageRenderer react)
{
    /// <summary>
    /// Followed by the class name: Track("list", 50) leads to the global "scroll:list".
    /// </summary>
    public const string GlobalPrefix = "scroll:";

    private readonly Dictionary<string, float> pitches = new(StringComparer.Ordinal);
    private readonly Dictionary<string, ScrollArea?> resolved = new(StringComparer.Ordinal);
    private readonly Dictionary<string, string> published = new(StringComparer.Ordinal);
    private readonly List<string> keys = [];

    /// <summary>Follows the scroll box whose name contains the class name. Its rows lie so many units apart.</summary>
    public void Track(string className, float rowPitch)
    {
        // The pitch is a divisor later, so it must be above zero. Written this way, the test turns
        // NaN away too.
        if (string.IsNullOrEmpty(className) || !(rowPitch > 0)) return;
        if (!pitches.ContainsKey(className)) keys.Add(className);
        pitches[className] = rowPitch;
    }

    public void Tick()
    {
        if (keys.Count == 0 || !react.Alive()) return;
        foreach (var className in keys)
        {
            // A box that is missing or has no content yet is tried again at the next tick.
            if (Resolve(className) is not { Content: { } content } area) continue;
            var text = RowsInSight(area, content, pitches[className]);
            if (published.TryGetValue(className, out var last) && last == text) continue;
            published[className] = text;
            react.Globals[GlobalPrefix + className] = text;
        }
    }

    public ScrollArea? Resolve(string className)
    {
        // Only a living box is reused. A failed search is repeated on the next call, as the page
        // may not have drawn the list yet.
        if (resolved.TryGetValue(className, out var known) && known.Alive()) return known;
        return resolved[className] = react.Node.GetInChildren<ScrollArea>(inactive: true)
            .FirstOrDefault(area => area.Node.Name.Contains(className, StringComparison.Ordinal));
    }

    private static string RowsInSight(ScrollArea area, RectTransform content, float pitch)
    {
        var viewport = (area.Window.Alive() ? area.Window : area.Rect!).Height;
        var scrolled = Math.Clamp(1 - area.VerticalPosition, 0, 1);
        // Position 1 is the top and 0 the bottom. With content 3000, viewport 600, pitch 50 and
        // position 0.5, 2400 * 0.5 / 50 gives row 24.
        var first = Math.Max(0, (int)MathF.Floor(MathF.Max(0, content.Height - viewport) * scrolled / pitch));
        // One row more than fits, as the first and last may both be cut: 600 / 50 gives 12, so 13.
        var count = Math.Max(1, (int)MathF.Ceiling(viewport / pitch) + 1);
        return string.Create(CultureInfo.InvariantCulture, $"{first},{count}");
    }
}
