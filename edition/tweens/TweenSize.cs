using System.Numerics;
using Corvane3.Engine.Layout;

namespace LumoSystem.UI;

/// <summary>Changes the size that a node asks of its layout, or else its own.</summary>
public class TweenSize : Tween
{
    public Vector2 from { get; set; }
    public Vector2 to { get; set; }
    public bool ignoreWidth { get; set; }
    public bool ignoreHeight { get; set; }

    protected Vector2 Current =>
        Node.Get<LayoutElement>() is { } layout ? new Vector2(layout.PreferredWidth, layout.PreferredHeight) : Rect?.SizeDelta ?? default;

    public override void OnSetValue(float value)
    {
        var (now, size) = (Current, Vector2.Lerp(from, to, Math.Clamp(value, 0, 1)));
        if (ignoreWidth) size.X = now.X;
        if (ignoreHeight) size.Y = now.Y;
        if (Node.Get<LayoutElement>() is { } layout) (layout.PreferredWidth, layout.PreferredHeight) = (size.X, size.Y);
        else if (Rect is { } rect) rect.SizeDelta = size;
    }
}
