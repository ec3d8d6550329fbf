using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Collects what a subtree shows, in paint order. What stands outside of the view or of its clip is left out.</summary>
public sealed class Painter
{
    private readonly DrawList list;
    private readonly Matrix4x4 toList;
    private readonly bool changesSpace;

    private Painter(DrawList list, in Matrix4x4 toList)
    {
        this.list = list;
        this.toList = toList;
        changesSpace = !toList.IsIdentity;
    }

    /// <summary>Appends the subtree. The matrix leads from the world into the space of the list, where only the view is seen.</summary>
    public static void Collect(Node top, DrawList list, in Matrix4x4 toList, Rect view) =>
        new Painter(list, toList).Visit(top, list.Opacity, view);

    private void Visit(Node node, float opacity, Rect view)
    {
        if (node.Rect is not { } rect)
        {
            VisitChildren(node, opacity, view);
            return;
        }
        opacity *= rect.CanvasGroup?.Opacity ?? 1;
        if (opacity <= 0) return;
        var clip = rect.Clip;
        if (rect.Graphics.Length > 0 || clip is not null) list.World = WorldOf(node);
        if (clip is not null)
        {
            if (Bounds(clip.Window) is { } window) view = view.Intersect(window);
            if (view.Width <= 0 || view.Height <= 0) return;
            list.PushClip(clip.Window);
        }
        foreach (var graphic in rect.Graphics)
        {
            if (Bounds(rect.Area.Grow(graphic.Margin)) is { } bounds && !bounds.Overlaps(view)) continue;
            list.Opacity = opacity;
            graphic.Draw(list);
        }
        VisitChildren(node, opacity, view);
        if (clip is not null) list.PopClip();
    }

    private void VisitChildren(Node node, float opacity, Rect view)
    {
        for (var i = 0; i < node.Children.Count; i++)
            if (node.Children[i].Active) Visit(node.Children[i], opacity, view);
    }

    private Matrix4x4 WorldOf(Node node) => changesSpace ? node.Transform.World * toList : node.Transform.World;

    /// <summary>What an area covers in the list's space. Null if it stands out of the plane, where perspective would decide.</summary>
    private Rect? Bounds(Rect area)
    {
        var m = list.World;
        if (m is not { M13: 0, M23: 0, M43: 0 }) return null;
        var center = area.Center;
        var x = center.X * m.M11 + center.Y * m.M21 + m.M41;
        var y = center.X * m.M12 + center.Y * m.M22 + m.M42;
        var width = MathF.Abs(m.M11) * area.Width + MathF.Abs(m.M21) * area.Height;
        var height = MathF.Abs(m.M12) * area.Width + MathF.Abs(m.M22) * area.Height;
        return new Rect(x - width / 2, y - height / 2, width, height);
    }
}
