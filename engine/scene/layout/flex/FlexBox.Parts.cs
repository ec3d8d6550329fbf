namespace Corvane3.Engine.Layout;

public sealed partial class FlexBox
{
    private IEnumerable<FlexChild> Children() => Items.Select(rect => new FlexChild(rect, rect.Node.Get<FlexItem>()));

    /// <summary>The children that stand in lines.</summary>
    private List<FlexChild> Flowing() => [.. Children().Where(child => child.Item is not { IsAbsolute: true })];

    private List<FlexLine> Lines(List<FlexChild> children, float room) =>
        wraps ? FlexLine.Break(children, Along, gap[(int)Along], room) : [new FlexLine(children)];

    private float Room(Axis axis) => MathF.Max(0, Rect!.Size[(int)axis] - PaddingOn(axis));

    /// <summary>Where a line begins and how much wider its gaps are, when so much room is spare.</summary>
    private (float Start, float Between) Spread(float spare, int count)
    {
        var free = MathF.Max(0, spare);
        return (IsReversed, justify) switch
        {
            (false, FlexJustify.End) or (true, FlexJustify.Start) => (spare, 0),
            (_, FlexJustify.Center) => (spare / 2, 0),
            (_, FlexJustify.SpaceBetween) when count > 1 => (0, free / (count - 1)),
            (_, FlexJustify.SpaceAround) => (free / count / 2, free / count),
            (_, FlexJustify.SpaceEvenly) => (free / (count + 1), free / (count + 1)),
            _ => (0, 0),
        };
    }

    /// <summary>Places a child that is not part of a line. Two distances also give its length, unless it has one of its own.</summary>
    private void PutAbsolute(FlexChild child, Axis axis)
    {
        var item = child.Item!;
        var around = Rect!.Size[(int)axis];
        var (low, high) = axis == Axis.Horizontal ? (item.Left.In(around), item.Right.In(around)) : (item.Top.In(around), item.Bottom.In(around));
        var length = low is not null && high is not null && !child.HasOwnLength(axis, around)
            ? child.Bound(axis, around, around - low.Value - high.Value - child.MarginOn(axis))
            : child.Natural(axis, around, isAlong: false);
        var start = low ?? (high is null ? PaddingBefore(axis) : around - high.Value - length - child.MarginOn(axis));
        child.Rect.Put(axis, start + child.MarginBefore(axis), length);
    }
}
