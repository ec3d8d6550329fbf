using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Layout;

namespace Corvane3.Engine.Elements;

/// <summary>What one canvas shows, ready to be composed with <see cref="View"/>. The list stays as it is while nothing changes.</summary>
public sealed class CanvasPicture(Canvas canvas)
{
    private int version = -1;

    public Canvas Canvas { get; } = canvas;

    /// <summary>Everything seen, in the space of the world.</summary>
    public DrawList List { get; } = new();

    public Matrix4x4 View { get; private set; }

    /// <summary>Grows with every change of the list.</summary>
    public int Version { get; private set; }

    /// <summary>Collects anew if anything in the tree looks different.</summary>
    public void Refresh()
    {
        var tree = Canvas.Node.Tree!;
        if (version == tree.LookVersion) return;
        version = tree.LookVersion;
        Version++;
        View = Canvas.View;
        List.Clear();
        List.PixelsPerUnit = Canvas.PixelsPerUnit;
        var seen = Canvas.Rect!.Area.Offset(new Vector2(Canvas.Transform.WorldPosition.X, Canvas.Transform.WorldPosition.Y));
        Painter.Collect(Canvas.Node, List, Matrix4x4.Identity, seen);
    }
}
