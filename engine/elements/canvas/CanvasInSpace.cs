using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Meshes;

namespace Corvane3.Engine.Space;

/// <summary>Shows a canvas that stands in space to the cameras. It comes by itself with <see cref="Canvas.IsInSpace"/>.</summary>
public sealed class CanvasInSpace : SpaceGraphic
{
    /// <summary>Any part of the canvas may have changed with the tree.</summary>
    protected internal override int Look => Node.Tree!.LookVersion;

    protected override Bounds Bounds => new(new Vector3(Rect!.Area.Center, 0), new Vector3(Rect.Size / 2, 0));

    public override void Draw(DrawList list, SpacePicture picture)
    {
        list.PixelsPerUnit = picture.Camera.PixelsPerUnitAt(Transform);
        Painter.Collect(Node, list, Matrix4x4.Identity, Everywhere);
    }

    private static readonly Rect Everywhere = new(-1e6f, -1e6f, 2e6f, 2e6f);
}
