using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>A panel that loses two opposite corners, however small it is.</summary>
public sealed class ChamferedPanel : Shape
{
    private float chamfer = 14;
    private bool cutTopLeftBottomRight = true;

    public float Chamfer { get => chamfer; set => Change(ref chamfer, value); }

    /// <summary>Cuts the upper left and lower right corners, or if false the other two.</summary>
    [Contract] public bool CutTopLeftBottomRight { get => cutTopLeftBottomRight; set => Change(ref cutTopLeftBottomRight, value); }

    public override void Draw(DrawList list)
    {
        Corners = CornersFor(Rect!.Size);
        base.Draw(list);
    }

    internal Vector4 CornersFor(Vector2 size)
    {
        var cut = Math.Clamp(chamfer, 0, MathF.Max(0, MathF.Min(size.X, size.Y)) / 2);
        return cutTopLeftBottomRight ? new Vector4(cut, 0, cut, 0) : new Vector4(0, cut, 0, cut);
    }
}
