/*
 * Base of the groups: it collects the children that take part, caches measurements and remembers
 * which axes are arranged, while subclasses do the arithmetic in MeasureContent and
 * ArrangeContent. While enabled it is registered as its rectangle's Group. MarkLayout then reaches
 * Invalidate, which drops the caches, and LayoutPass calls Arrange where NeedsArranging says so,
 * widths before heights.
 */
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Text;

namespace Corvane3.Engine.Layout;

/// <summary>Arranges the children of its node. Inactive children and those that ignore the layout are left alone.</summary>
public abstract class LayoutGroup : Component, IMeasured, IFlat
{
    private readonly List<RectTransform> items = [];
    /// <summary>
    /// This array and the next three are indexed by the number of the axis: 0 for widths, 1 for
    /// heights.
    /// </summary>
    private readonly Extent[] measured = new Extent[2];
    private readonly bool[] isMeasured = new bool[2];
    private readonly bool[] isArranged = new bool[2];
    private readonly float[] arrangedLength = new float[2];
    private bool itemsKnown;
    private Edges padding;
    private TextAnchor alignment;

    public Edges Padding
    {
        get => padding;
        set => Change(ref padding, value);
    }

    /// <summary>Where the children stand in room that they don't fill.</summary>
    public TextAnchor Alignment
    {
        get => alignment;
        set => Change(ref alignment, value);
    }

    /// <summary>The children that take part, in order.</summary>
    public IReadOnlyList<RectTransform> Items
    {
        get
        {
            if (!itemsKnown) CollectItems();
            return items;
        }
    }

    public Extent Measure(Axis axis)
    {
        var i = (int)axis;
        if (!isMeasured[i])
        {
            measured[i] = MeasureContent(axis);
            isMeasured[i] = true;
        }
        return measured[i];
    }

    protected abstract Extent MeasureContent(Axis axis);

    protected abstract void ArrangeContent(Axis axis);

    protected override void OnEnabled()
    {
        // Registering comes first, so that MarkLayout finds this group, clears what it cached
        // before it was disabled and queues its rectangle.
        Rect!.Group = this;
        Rect.MarkLayout();
    }

    protected override void OnDisabled()
    {
        // Once the entry is cleared, MarkLayout concerns only the groups and fitters above, for
        // which this node's measured size may now differ.
        if (Rect!.Group == this) Rect.Group = null;
        Rect.MarkLayout();
    }

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsActive) Rect!.MarkLayout();
    }

    /// <summary>The padding before the first child: left or top.</summary>
    protected float PaddingBefore(Axis axis) => axis == Axis.Horizontal ? padding.Left : padding.Top;

    protected float PaddingOn(Axis axis) => axis == Axis.Horizontal ? padding.Horizontal : padding.Vertical;

    /// <summary>Where content of this length begins when it is aligned in the rectangle.</summary>
    protected float AlignedStart(Axis axis, float contentLength)
    {
        var spare = Rect!.Size[(int)axis] - PaddingOn(axis) - contentLength;
        return PaddingBefore(axis) + spare * alignment.Part(axis);
    }

    internal void Invalidate()
    {
        itemsKnown = false;
        Array.Clear(isMeasured);
        Array.Clear(isArranged);
    }

    /// <summary>
    /// The length is compared too, because a rectangle resized through its anchors is queued by
    /// NoticeSize without Invalidate being called.
    /// </summary>
    internal bool NeedsArranging(Axis axis) =>
        !isArranged[(int)axis] || arrangedLength[(int)axis] != Rect!.Size[(int)axis];

    internal void Arrange(Axis axis)
    {
        ArrangeContent(axis);
        // Noted only after ArrangeContent returns, so an axis whose arranging threw still counts
        // as not arranged.
        isArranged[(int)axis] = true;
        arrangedLength[(int)axis] = Rect!.Size[(int)axis];
        if (axis == Axis.Vertical) return;
        // LayoutPass walks the widths first, so the heights are measured anew in the walk that
        // follows.
        isMeasured[1] = isArranged[1] = false; // heights follow from widths
    }

    private void CollectItems()
    {
        items.Clear();
        foreach (var child in Node.Children)
            if (child is { Active: true, Rect: { } rect } && !LayoutElement.Ignores(child)) items.Add(rect);
        itemsKnown = true;
    }
}
