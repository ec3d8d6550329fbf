namespace Corvane3.Engine.Layout;

/// <summary>One child while its flex box is laid out: what it asks for, seen along one axis.</summary>
internal sealed class FlexChild(RectTransform rect, FlexItem? item)
{
    public RectTransform Rect { get; } = rect;

    public FlexItem? Item { get; } = item;

    /// <summary>Its length on each axis as far as it is settled.</summary>
    public float[] Length { get; } = new float[2];

    /// <summary>Its length along the line before room was shared out.</summary>
    public float Unshared { get; set; }

    /// <summary>It met a bound while room was shared out, or takes no share.</summary>
    public bool IsSettled { get; set; }

    public FlexAlign AlignIn(FlexBox box) => Item?.Align is { } own and not FlexAlign.Auto ? own : box.Align;

    public float MarginBefore(Axis axis) => Item is null ? 0 : axis == Axis.Horizontal ? Item.Margin.Left : Item.Margin.Top;

    public float MarginOn(Axis axis) => Item is null ? 0 : axis == Axis.Horizontal ? Item.Margin.Horizontal : Item.Margin.Vertical;

    public float Outer(Axis axis) => Length[(int)axis] + MarginOn(axis);

    public bool HasOwnLength(Axis axis, float? around) => OwnLength(axis).In(around) is not null;

    /// <summary>Its length when nothing grows or shrinks.</summary>
    public float Natural(Axis axis, float? around, bool isAlong)
    {
        var basis = isAlong ? Item?.Basis.In(around) : null;
        return Bound(axis, around, basis ?? OwnLength(axis).In(around) ?? Measurer.Measure(Rect, axis).Preferred);
    }

    /// <summary>A length as its smallest and largest one allow it.</summary>
    public float Bound(Axis axis, float? around, float length)
    {
        if (Item is null) return MathF.Max(0, length);
        var (min, max) = axis == Axis.Horizontal ? (Item.MinWidth, Item.MaxWidth) : (Item.MinHeight, Item.MaxHeight);
        return MathF.Max(MathF.Max(0, min.In(around) ?? 0), MathF.Min(length, max.In(around) ?? float.PositiveInfinity));
    }

    private FlexLength OwnLength(Axis axis) =>
        Item is null ? FlexLength.Auto : axis == Axis.Horizontal ? Item.Width : Item.Height;
}
