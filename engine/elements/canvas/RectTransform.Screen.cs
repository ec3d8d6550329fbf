using System.Numerics;

namespace Corvane3.Engine.Layout;

public sealed partial class RectTransform
{
    /// <summary>Set while the node carries a canvas that is shown.</summary>
    internal Canvas? Canvas;

    /// <summary>Returns where a point of this plane is seen, in pixels from the lower left corner of the screen; null behind the viewer.</summary>
    public Vector2? ToScreen(Vector2 point) =>
        Canvas.Of(Node) is { } canvas ? ScreenPlane.ToScreen(World * canvas.View, point, Node.Tree!.ScreenSize) : null;

    /// <summary>The point of this plane that is seen at a pixel of the screen. Null if the plane is not seen there.</summary>
    public Vector2? FromScreen(Vector2? pixel) =>
        pixel is { } at && Canvas.Of(Node) is { } canvas ? ScreenPlane.FromScreen(World * canvas.View, at, Node.Tree!.ScreenSize) : null;
}
