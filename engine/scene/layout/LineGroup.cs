/*
 * Lines up children along Direction, which the subclass chooses, and treats the other axis as one
 * shared strip. Measuring adds the children's extents along the line and takes the largest across
 * it. Arranging measures each child again through MeasureItem, turns the room into a slot per
 * child and hands it to PutItem. The Sets and Stretches flags decide, per axis, whether a child is
 * resized and whether its slot grows.
 */
namespace Corvane3.Engine.Layout;

/// <summary>Children one behind the other along one axis.</summary>
public abstract class LineGroup : LayoutGroup
{
    private float spacing;
    private bool setsWidth, setsHeight, stretchesWidth, stretchesHeight;

    /// <summary>The distance between two children. Below 0 they overlap, later ones above earlier ones.</summary>
    public float Spacing { get => spacing; set => Change(ref spacing, value); }

    /// <summary>The group gives the children their width; else it only moves them.</summary>
    public bool SetsWidth { get => setsWidth; set => Change(ref setsWidth, value); }

    public bool SetsHeight { get => setsHeight; set => Change(ref setsHeight, value); }

    /// <summary>Every child takes its share of spare width, also when it does not ask for it.</summary>
    public bool StretchesWidth { get => stretchesWidth; set => Change(ref stretchesWidth, value); }

    public bool StretchesHeight { get => stretchesHeight; set => Change(ref stretchesHeight, value); }

    private protected abstract Axis Direction { get; }

    /// <summary>
    /// Children that prefer 100 and 50, with spacing 10 and 20 of padding in all, prefer 180 along
    /// the line and 120 across it.
    /// </summary>
    protected override Extent MeasureContent(Axis axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var item in Items)
        {
            var extent = MeasureItem(item, axis);
            if (axis == Direction)
            {
                min += extent.Min;
                preferred += extent.Preferred;
                flexible += extent.Flexible;
            }
            else
            {
                min = MathF.Max(min, extent.Min);
                preferred = MathF.Max(preferred, extent.Preferred);
                flexible = MathF.Max(flexible, extent.Flexible);
            }
        }
        // Gaps lie only between children, so none or one adds no spacing.
        var around = PaddingOn(axis) + (axis == Direction ? spacing * Math.Max(0, Items.Count - 1) : 0);
        return new Extent(min + around, MathF.Max(min, preferred) + around, flexible);
    }

    protected override void ArrangeContent(Axis axis)
    {
        if (axis == Direction) ArrangeAlong(axis);
        else ArrangeAcross(axis);
    }

    private void ArrangeAlong(Axis axis)
    {
        var total = Measure(axis);
        var room = Rect!.Size[(int)axis];
        var spare = room - total.Preferred;
        // With 300 of room, 200 preferred and a flexible sum of 2, each unit of flexibility earns
        // 50 more.
        var share = spare > 0 && total.Flexible > 0 ? spare / total.Flexible : 0;
        // Tells how far children get from minimum to preferred: with 100 and 200 as totals, room
        // of 150 gives 0.5. Below the minimum it stays 0 and the line overflows. Equal totals take
        // 1, which avoids dividing by zero.
        var ease = total.Preferred > total.Min ? Math.Clamp((room - total.Min) / (total.Preferred - total.Min), 0, 1) : 1;
        // Shared spare room fills the line, so it begins right at the padding. Otherwise the
        // line's real length is aligned, less the padding that Measure included and AlignedStart
        // subtracts itself.
        var start = share > 0 ? PaddingBefore(axis) : AlignedStart(axis, MathF.Min(total.Preferred, MathF.Max(room, total.Min)) - PaddingOn(axis));
        foreach (var item in Items)
        {
            var extent = MeasureItem(item, axis);
            var length = float.Lerp(extent.Min, extent.Preferred, ease) + extent.Flexible * share;
            PutItem(item, axis, start, length);
            start += length + spacing;
        }
    }

    private void ArrangeAcross(Axis axis)
    {
        var room = Rect!.Size[(int)axis] - PaddingOn(axis);
        foreach (var item in Items)
        {
            var extent = MeasureItem(item, axis);
            // A child that isn't flexible gets the room within its limits: with 20 and 60, room of
            // 100 gives 60, 40 gives 40 and 10 gives 20. The inner maximum keeps the upper limit
            // from falling below the lower one, for which Clamp would throw.
            var length = extent.Flexible > 0 ? MathF.Max(extent.Min, room) : Math.Clamp(room, extent.Min, MathF.Max(extent.Min, extent.Preferred));
            PutItem(item, axis, AlignedStart(axis, length), length);
        }
    }

    /// <summary>Places a child in its slot. One whose size is its own stands aligned there.</summary>
    private void PutItem(RectTransform item, Axis axis, float start, float slot)
    {
        if (Sets(axis))
        {
            item.Put(axis, start, slot);
            return;
        }
        // A stretched child that keeps its size gets a larger slot, not a larger length: 100
        // centered in a slot of 150 moves by 25.
        var length = Measurer.OwnLength(item, axis);
        item.Put(axis, start + (slot - length) * Alignment.Part(axis), length);
    }

    private Extent MeasureItem(RectTransform item, Axis axis)
    {
        // A child whose size isn't set here counts with its own length as both minimum and
        // preferred, so tight room never shrinks it.
        var extent = Sets(axis) ? Measurer.Measure(item, axis) : Extent.Fixed(Measurer.OwnLength(item, axis));
        // Raising flexibility to at least 1 gives every child a share, while one that asks for 3
        // still gets three times as much as one that asks for nothing.
        return Stretches(axis) ? extent with { Flexible = MathF.Max(1, extent.Flexible) } : extent;
    }

    private bool Sets(Axis axis) => axis == Axis.Horizontal ? setsWidth : setsHeight;

    private bool Stretches(Axis axis) => axis == Axis.Horizontal ? stretchesWidth : stretchesHeight;
}
