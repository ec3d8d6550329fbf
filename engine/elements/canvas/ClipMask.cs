using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Hides what its subtree shows outside of its rectangle. The pointer does not meet it there either.</summary>
public sealed class ClipMask : Component, IFlat
{
    private Edges padding;

    /// <summary>Makes the window smaller than the rectangle, or larger where it is below 0.</summary>
    public Edges Padding
    {
        get => padding;
        set
        {
            if (padding == value) return;
            padding = value;
            Node?.Tree?.Repaint();
        }
    }

    internal Rect Window
    {
        get
        {
            var area = Rect!.Area;
            return Drawing.Rect.FromEdges(area.Left + padding.Left, area.Bottom + padding.Bottom, area.Right - padding.Right, area.Top - padding.Top);
        }
    }

    protected override void OnEnabled()
    {
        Rect!.Clip = this;
        Node.Tree!.Repaint();
    }

    protected override void OnDisabled()
    {
        Rect!.Clip = null;
        Node.Tree?.Repaint();
    }
}
