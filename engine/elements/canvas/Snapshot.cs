using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Paints a subtree into a picture, at once and without a window.</summary>
public static class Snapshot
{
    /// <summary>What stands in the node's rectangle, laid out and seen straight on, however the node itself is placed.</summary>
    public static Texture Take(Node top, float pixelsPerUnit = 1) => Collect(top, pixelsPerUnit)();

    /// <summary>As <see cref="Take"/>, but painted beside the main thread. The nodes may change meanwhile.</summary>
    public static Task<Texture> TakeAsync(Node top) => Task.Run(Collect(top, pixelsPerUnit: 1));

    private static Func<Texture> Collect(Node top, float pixelsPerUnit)
    {
        if (top.Rect is not { } rect) throw new ArgumentException($"{top.Path} has no rectangle.");
        rect.LayoutNow();
        Matrix4x4.Invert(top.Transform.World, out var toLocal);
        var list = new DrawList { PixelsPerUnit = pixelsPerUnit };
        Painter.Collect(top, list, toLocal, rect.Area);
        var (area, size, name) = (rect.Area, rect.Size * pixelsPerUnit, top.Name);
        return () => SkiaComposer.Paint(list, area, (int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y), name);
    }
}
