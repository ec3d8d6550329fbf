using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Pages;

namespace Corvane3.Tools.Lab;

/// <summary>Notes the texts, controls and framed panels that a screen of this size has no room for, and the buttons that no finger hits.</summary>
internal sealed class ScreenEdges(SceneTree tree)
{
    private const float Tolerance = 2, LeastOpacity = 0.5f;

    /// <summary>The least height of a button for a finger, as a part of the screen's height.</summary>
    private const float FingerHeight = 1 / 24f;

    private readonly SortedSet<string> faults = new(StringComparer.Ordinal);

    /// <summary>Looks at what is on the screen now. The name is that of its picture.</summary>
    public void Look(string name)
    {
        var hidden = tree.Root.GetInChildren<PageRenderer>().Where(page => !page.IsShown).Select(page => page.Node).ToHashSet();
        foreach (var node in tree.Root.Subtree())
        {
            if (node is not { ActiveInTree: true, Rect: { } rect } || !IsSeen(node, hidden)) continue;
            if (node.Get<Label>() is { IsActive: true, Text: not "" } label && FaultOf(label, hidden) is { } fault)
                faults.Add($"{name}: \"{label.Layout.Text}\" {fault} ({node.Path})");
            else if ((node.Get<Control>() is { IsActive: true } || IsFramed(node)) && Leaves(rect, rect.Area))
                faults.Add($"{name}: {node.Path} leaves the screen");
            else if (tree.HasMobileLayout && node.Get<Button>() is { IsActive: true } && OnScreen(rect, rect.Area)?.Height < tree.ScreenSize.Y * FingerHeight)
                faults.Add($"{name}: {node.Path} is too low for a finger");
        }
    }

    public void Check()
    {
        if (faults.Count > 0) throw new FlowException(string.Join('\n', faults.Prepend("there is no room for:")));
    }

    private static bool IsFramed(Node node) => node.Get<Shape>() is { IsActive: true, LineWidth: > 0, Line.A: > 0 };

    private static bool IsSeen(Node node, HashSet<Node> hidden)
    {
        var opacity = 1f;
        for (var above = node; above is not null; above = above.Parent)
        {
            if (hidden.Contains(above) || above.Get<Canvas>() is { IsInSpace: true }) return false;
            if (above.Get<CanvasGroup>() is { Enabled: true } group) opacity *= group.Opacity;
        }
        return opacity > LeastOpacity;
    }

    private string? FaultOf(Label label, HashSet<Node> hidden)
    {
        var layout = label.Layout;
        var lines = layout.Lines;
        var origin = label.Rect!.Area.Min;
        if (lines.Any(line => line.Length > 0 && Leaves(label.Rect, line.Area.Offset(origin)))) return "leaves the screen";
        if (layout is { IsCut: true, EndsWithDots: false }) return "is cut without a sign";
        if (lines.Any(line => line.Length > 0 && RunsBelowNeighbor(label, line.Area.Offset(origin), hidden))) return "runs below its neighbor";
        if (lines.Any(line => line.Length > 0 && RunsIntoText(label, line.Area.Offset(origin), hidden))) return "runs into the text beside it";
        return lines.SkipLast(1).Any(line => BreaksWord(layout.Text, line.Start + line.Length)) ? "is broken within a word" : null;
    }

    /// <summary>True if a panel beside the text hides the end of a line.</summary>
    private static bool RunsBelowNeighbor(Label label, Rect line, HashSet<Node> hidden)
    {
        if (label.Node.Parent is not { } parent || OnScreen(label.Rect!, line) is not { Width: > 0 } seen) return false;
        return parent.Children.SkipWhile(child => child != label.Node).Skip(1).Any(child =>
            child is { ActiveInTree: true, Rect: { } rect } && child.Get<Shape>() is { IsActive: true, Top.A: > LeastOpacity } && IsSeen(child, hidden)
            && OnScreen(rect, rect.Area) is { } panel && panel.Grow(-Tolerance).Overlaps(seen) && !(panel.Left < seen.Left && panel.Right > seen.Right));
    }

    /// <summary>True if a line lies over one of another text with the same parent.</summary>
    private static bool RunsIntoText(Label label, Rect line, HashSet<Node> hidden)
    {
        if (label.Node.Parent is not { } parent || OnScreen(label.Rect!, line) is not { Width: > 0 } seen) return false;
        return parent.Children.SkipWhile(child => child != label.Node).Skip(1).Any(child =>
            child is { ActiveInTree: true, Rect: { } rect } && child.Get<Label>() is { IsActive: true, Text: not "" } other && IsSeen(child, hidden)
            && other.Layout.Lines.Any(words => words.Length > 0 && OnScreen(rect, words.Area.Offset(rect.Area.Min)) is { } place
                && place.Grow(-Tolerance).Overlaps(seen)));
    }

    private static bool BreaksWord(string text, int at) => at > 0 && at < text.Length && char.IsAsciiLetter(text[at - 1]) && char.IsAsciiLetter(text[at]);

    /// <summary>
    /// True for what is seen in part. What is wholly outside waits there for its turn, what scrolls can be reached, what a mask hides may move
    /// under it, and what covers the whole screen lies behind a dialog.
    /// </summary>
    private bool Leaves(RectTransform rect, Rect area)
    {
        if (OnScreen(rect, area) is not { } seen) return false;
        for (var above = rect.Node.Parent; above is not null; above = above.Parent)
        {
            if (above.Get<ScrollArea>() is not null) return false;
            if (above is { Rect: { } frame } && above.Get<ClipMask>() is not null && OnScreen(frame, frame.Area) is { } window) seen = seen.Intersect(window);
        }
        var screen = new Rect(0, 0, tree.ScreenSize.X, tree.ScreenSize.Y);
        var covers = seen.Contains(screen.Min) && seen.Contains(screen.Max);
        return !covers && seen.Overlaps(screen) && (Outside(seen.Min) || Outside(seen.Max));

        bool Outside(Vector2 corner) => !screen.Grow(Tolerance).Contains(corner);
    }

    private static Rect? OnScreen(RectTransform rect, Rect area) => rect.ToScreen(area.Min) is { } min && rect.ToScreen(area.Max) is { } max
        ? Rect.FromEdges(MathF.Min(min.X, max.X), MathF.Min(min.Y, max.Y), MathF.Max(min.X, max.X), MathF.Max(min.Y, max.Y))
        : null;
}
