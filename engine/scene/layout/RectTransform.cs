using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Layout;

/// <summary>
/// The place of a flat node: a rectangle held by anchors in the parent's rectangle. Anchors and pivot are fractions from
/// the lower left corner. Size and position follow from them when somebody asks, so they can be read at any time.
/// </summary>
public sealed partial class RectTransform : Transform
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector3 anchoredPosition;
    private Vector2 shift;
    private Vector2 sizeDelta = new(100);
    private Vector2 size;
    private Vector3 localPosition;
    private bool stale = true;

    internal RectTransform(Node node) : base(node)
    {
    }

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Change(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Change(ref anchorMax, value);
    }

    /// <summary>The point of the rectangle that stands at the position, and about which it turns and grows.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    /// <summary>The way from the anchors' point to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => new(anchoredPosition.X, anchoredPosition.Y);
        set => AnchoredPosition3D = new Vector3(value, anchoredPosition.Z);
    }

    public Vector3 AnchoredPosition3D
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value) return;
            localPosition += value - anchoredPosition; // without effect while it is stale
            anchoredPosition = value;
            InvalidateWorld();
        }
    }

    /// <summary>The offset at which the rectangle is drawn beside its place. Anchors and layout ignore it.</summary>
    public Vector2 Shift
    {
        get => shift;
        set
        {
            if (shift == value) return;
            localPosition += new Vector3(value - shift, 0); // without effect while it is stale
            shift = value;
            InvalidateWorld();
        }
    }

    /// <summary>How much larger the rectangle is than the span of its anchors; with both anchors in one point its very size.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Change(ref sizeDelta, value);
    }

    /// <summary>The lower left corner, measured from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>The upper right corner, measured from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    public Vector2 Size
    {
        get
        {
            if (stale) WorkOut();
            return size;
        }
    }

    public float Width
    {
        get => Size.X;
        set => SizeDelta = sizeDelta with { X = sizeDelta.X + value - Width };
    }

    public float Height
    {
        get => Size.Y;
        set => SizeDelta = sizeDelta with { Y = sizeDelta.Y + value - Height };
    }

    /// <summary>The rectangle in the node's own space, where the pivot is the origin.</summary>
    public Rect Area
    {
        get
        {
            var extent = Size;
            return new Rect(-pivot.X * extent.X, -pivot.Y * extent.Y, extent.X, extent.Y);
        }
    }

    /// <summary>The pivot as seen from the parent's pivot.</summary>
    public override Vector3 Position
    {
        get
        {
            if (stale) WorkOut();
            return localPosition;
        }
        set => AnchoredPosition3D += value - Position;
    }

    /// <summary>Fills the parent's rectangle but for a margin.</summary>
    public void Stretch(float margin = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(margin);
        OffsetMax = new Vector2(-margin);
    }

    internal override void CopyFrom(Transform other)
    {
        base.CopyFrom(other);
        var rect = (RectTransform)other;
        (anchorMin, anchorMax, pivot) = (rect.anchorMin, rect.anchorMax, rect.pivot);
        (anchoredPosition, sizeDelta, shift) = (rect.anchoredPosition, rect.sizeDelta, rect.shift);
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Reshape();
        MarkLayout();
    }

    /// <summary>Says that size and position have to be worked out anew, here and below.</summary>
    internal void Reshape()
    {
        InvalidateWorld();
        SpreadStale();
    }

    private void SpreadStale()
    {
        if (stale) return; // then everything below is stale as well
        stale = true;
        NoticeSize();
        foreach (var child in Node.Children) child.Rect?.SpreadStale();
    }

    private void WorkOut()
    {
        stale = false;
        var parentArea = (Parent as RectTransform)?.Area ?? default;
        size = (anchorMax - anchorMin) * parentArea.Size + sizeDelta;
        var anchor = parentArea.Min + (anchorMin + (anchorMax - anchorMin) * pivot) * parentArea.Size;
        localPosition = new Vector3(anchor + shift, 0) + anchoredPosition;
    }
}
