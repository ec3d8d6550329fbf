namespace Corvane3.Engine.Layout;

public sealed partial class RectTransform
{
    /// <summary>Arranges the children; null when nobody does.</summary>
    internal LayoutGroup? Group;

    /// <summary>Fits this rectangle to its content; null when nobody does.</summary>
    internal ContentFitter? Fitter;

    internal bool WaitsForLayout;
    internal int Depth;

    /// <summary>
    /// Says that something changed which the layout reckons with: a size, a text, a child. The groups above that depend
    /// on it are laid out once, before the frame is drawn.
    /// </summary>
    public void MarkLayout()
    {
        if (Node.Tree is not { } tree) return;
        var top = Group is null && Fitter is null ? null : this;
        Group?.Invalidate();
        var rect = this;
        for (; rect.Parent is RectTransform { Group: { } group } above; rect = above)
        {
            group.Invalidate();
            top = above;
        }
        if (top is not null) tree.Layout.Add(top);
        if (rect.Parent is RectTransform { Fitter: not null } fitted) fitted.MarkLayout();
    }

    /// <summary>Lays out now what waits for it, so that sizes can be read at once.</summary>
    public void LayoutNow() => Node.Tree?.Layout.Run();

    internal void ChildrenChanged()
    {
        if (Group is not null) MarkLayout();
    }

    /// <summary>Sets a child's place for the layout: the start is counted from the left or from the top.</summary>
    internal void Put(Axis axis, float start, float length)
    {
        var i = (int)axis;
        var corner = axis == Axis.Horizontal ? 0 : 1;
        var position = axis == Axis.Horizontal ? start + length * pivot.X : -start - length * (1 - pivot.Y);
        if (anchorMin[i] != corner || anchorMax[i] != corner || sizeDelta[i] != length)
        {
            anchorMin[i] = anchorMax[i] = corner;
            sizeDelta[i] = length;
            anchoredPosition[i] = position;
            Reshape();
            return;
        }
        var moved = anchoredPosition;
        moved[i] = position;
        AnchoredPosition3D = moved;
    }

    internal void SetLength(Axis axis, float length)
    {
        var change = length - Size[(int)axis];
        if (MathF.Abs(change) < 0.001f) return;
        sizeDelta[(int)axis] += change;
        Reshape();
    }

    /// <summary>Requests a new layout, since the size may be another one now without anyone having set it.</summary>
    private void NoticeSize()
    {
        if (Group is not null || Fitter is not null) Node.Tree?.Layout.Add(this);
    }
}
