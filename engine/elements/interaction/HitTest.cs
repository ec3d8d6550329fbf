using System.Numerics;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Events;

/// <summary>Finds what the pointer meets, through the same matrices and clips by which things are drawn.</summary>
internal readonly struct HitTest
{
    private readonly List<Node> found;
    private readonly Matrix4x4 view;
    private readonly Vector2 pixel;
    private readonly Vector2 screen;

    private HitTest(Canvas canvas, Vector2 pixel, List<Node> found)
    {
        this.found = found;
        this.pixel = pixel;
        view = canvas.View;
        screen = canvas.Node.Tree!.ScreenSize;
    }

    /// <summary>Collects all nodes under a pixel that catch the pointer, the topmost first.</summary>
    public static void Collect(SceneTree tree, Vector2 pixel, List<Node> found)
    {
        for (var i = tree.Canvases.Count - 1; i >= 0; i--)
        {
            var canvas = tree.Canvases[i];
            if (Canvas.Of(canvas.Node) == canvas) new HitTest(canvas, pixel, found).Visit(canvas.Node, true);
        }
    }

    /// <summary>Visits a node and its children. What is drawn last is met first.</summary>
    private void Visit(Node node, bool catches)
    {
        if (node.Rect is { } rect)
        {
            if (rect.CanvasGroup is { } group) catches = group.CatchesPointer && (catches || group.IgnoresParents);
            if (rect.Clip is { } clip && (PointIn(rect) is not { } inside || !clip.Window.Contains(inside))) return;
        }
        for (var i = node.Children.Count - 1; i >= 0; i--)
            if (node.Children[i].Active) Visit(node.Children[i], catches);
        if (catches && node.Rect is { Graphics.Length: > 0 } seen && Meets(seen)) found.Add(node);
    }

    private bool Meets(RectTransform rect)
    {
        Vector2? point = null;
        foreach (var graphic in rect.Graphics)
        {
            if (!graphic.CatchesPointer) continue;
            if ((point ??= PointIn(rect)) is not { } at) return false;
            if (graphic.Covers(at)) return true;
        }
        return false;
    }

    private Vector2? PointIn(RectTransform rect) => ScreenPlane.FromScreen(rect.World * view, pixel, screen);
}
