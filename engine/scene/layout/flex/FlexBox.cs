/*
 * Measures and arranges children one axis at a time, the horizontal pass before the vertical one,
 * because heights work from widths already put on the rectangles. MeasureContent adds up natural
 * lengths without sharing room; ArrangeContent settles lengths and hands them to ArrangeAlong or
 * ArrangeAcross. Each pass makes new FlexChild objects, so only the rectangles carry results
 * onward. Absolute children stay out of the lines and are placed last.
 */
using System.Numerics;

namespace Corvane3.Engine.Layout;

/// <summary>Lays its children out in lines that grow, shrink and wrap, as web pages do.</summary>
public sealed partial class FlexBox : LayoutGroup
{
    private FlexDirection direction;
    private FlexJustify justify;
    private FlexAlign align = FlexAlign.Stretch;
    private bool wraps;
    private Vector2 gap;

    public FlexDirection Direction { get => direction; set => Change(ref direction, value); }

    public FlexJustify Justify { get => justify; set => Change(ref justify, value); }

    public FlexAlign Align { get => align; set => Change(ref align, value); }

    /// <summary>If true, children that do not fit begin another line.</summary>
    public bool Wraps { get => wraps; set => Change(ref wraps, value); }

    /// <summary>The room between columns and between rows.</summary>
    public Vector2 Gap { get => gap; set => Change(ref gap, value); }

    private Axis Along => direction is FlexDirection.Row or FlexDirection.RowReverse ? Axis.Horizontal : Axis.Vertical;

    private Axis Across => Along == Axis.Horizontal ? Axis.Vertical : Axis.Horizontal;

    private bool IsReversed => direction is FlexDirection.RowReverse or FlexDirection.ColumnReverse;

    protected override Extent MeasureContent(Axis axis)
    {
        var children = Flowing();
        // Absolute children add nothing to the size. Without this return, taking the maximum of an
        // empty line would throw.
        if (children.Count == 0) return Extent.Fixed(PaddingOn(axis));
        var room = Room(Axis.Horizontal);
        foreach (var child in children)
        {
            // When heights are asked for, the widths stand already.
            child.Length[0] = axis == Axis.Vertical ? child.Rect.Width : child.Natural(Axis.Horizontal, null, Along == Axis.Horizontal);
            if (axis == Axis.Vertical) child.Length[1] = child.Natural(Axis.Vertical, null, Along == Axis.Vertical);
        }
        // Only the height of a wrapping row depends on where lines break, and its widths are known
        // by then. Otherwise the endless room keeps all children in one line.
        var lines = Lines(children, axis == Axis.Vertical && Along == Axis.Horizontal ? room : float.PositiveInfinity);
        var preferred = axis == Along
            ? lines.Max(line => line.Length(axis, gap[(int)axis]))
            : lines.Sum(line => line.Thickness(axis)) + gap[(int)axis] * (lines.Count - 1);
        return new Extent(0, preferred + PaddingOn(axis));
    }

    protected override void ArrangeContent(Axis axis)
    {
        var children = Flowing();
        foreach (var child in children)
        {
            child.Length[0] = child.Rect.Width;
            child.Length[(int)axis] = child.Natural(axis, Room(axis), axis == Along);
        }
        if (children.Count > 0)
        {
            if (axis == Along) ArrangeAlong(children);
            else ArrangeAcross(children);
        }
        foreach (var child in Children().Where(child => child.Item is { IsAbsolute: true })) PutAbsolute(child, axis);
    }

    private void ArrangeAlong(List<FlexChild> children)
    {
        var (axis, i) = (Along, (int)Along);
        var room = Room(axis);
        var lines = Lines(children, room);
        foreach (var line in lines)
        {
            line.ShareRoom(axis, gap[i], room);
            // Measured after sharing, so growth leaves less to justify. With room 300, three
            // children of 60 and gap 10, spare is 100; SpaceBetween adds 50 per gap and starts
            // them at 0, 120 and 240.
            var spare = room - line.Length(axis, gap[i]);
            var (start, between) = Spread(spare, line.Children.Count);
            foreach (var child in IsReversed ? line.Children.Reverse() : line.Children)
            {
                child.Rect.Put(axis, PaddingBefore(axis) + start + child.MarginBefore(axis), child.Length[i]);
                start += child.Outer(axis) + gap[i] + between;
            }
        }
        // The horizontal pass put all children in one column, as breaks depend on heights. Now
        // that these are settled, the columns get their own places.
        if (axis == Axis.Vertical && lines.Count > 1) PutLines(lines, Axis.Horizontal);
    }

    private void ArrangeAcross(List<FlexChild> children)
    {
        // Columns are broken when heights are known, and their lines are put side by side then.
        var lines = Across == Axis.Vertical ? Lines(children, Room(Axis.Horizontal)) : [new FlexLine(children)];
        PutLines(lines, Across);
    }

    private void PutLines(List<FlexLine> lines, Axis across)
    {
        var i = (int)across;
        var room = Room(across);
        var start = PaddingBefore(across);
        // What is left for each line, used only when the box stretches. Room 200 with two lines of
        // 50 and gap 10 gives 45 each; a negative result is ignored and the lines overflow.
        var spare = wraps ? (room - lines.Sum(line => line.Thickness(across)) - gap[i] * (lines.Count - 1)) / lines.Count : 0;
        foreach (var line in lines)
        {
            var thickness = wraps ? line.Thickness(across) + (align == FlexAlign.Stretch ? MathF.Max(0, spare) : 0) : room;
            foreach (var child in line.Children) PutAcross(child, across, start, thickness);
            start += thickness + gap[i];
        }
    }

    private void PutAcross(FlexChild child, Axis across, float start, float thickness)
    {
        var alignment = child.AlignIn(this);
        var length = child.Length[(int)across];
        var inner = thickness - child.MarginOn(across);
        // A child with its own length keeps it and then stands at the start; others fill the line
        // within their bounds.
        if (alignment == FlexAlign.Stretch && !child.HasOwnLength(across, Room(across))) length = child.Bound(across, Room(across), inner);
        // The part of the leftover that goes before the child: with inner 80 and length 20, Center
        // moves it by 30 and End by 60.
        var part = alignment switch { FlexAlign.Center => 0.5f, FlexAlign.End => 1, _ => 0 };
        child.Rect.Put(across, start + child.MarginBefore(across) + (inner - length) * part, length);
    }
}
