/*
 * Sets its rectangle's length, per axis, to what Measurer joins from the components of the same
 * node. While enabled it is registered as the rectangle's Fitter: LayoutPass calls Fit before it
 * arranges the group on that node, and a LineGroup above reads the coming length through
 * Measurer.OwnLength.
 */
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Layout;

/// <summary>Makes its rectangle as large as the content wants it.</summary>
public class ContentFitter : Component, IFlat
{
    private FitMode width;
    private FitMode height;

    public FitMode Width { get => width; set => Change(ref width, value); }

    public FitMode Height { get => height; set => Change(ref height, value); }

    /// <summary>The length that fits; null where the rectangle is free.</summary>
    protected internal virtual float? Length(Axis axis) => (axis == Axis.Horizontal ? width : height) switch
    {
        FitMode.Min => Measurer.Measure(Rect!, axis).Min,
        FitMode.Preferred => Measurer.Measure(Rect!, axis).Preferred,
        _ => null,
    };

    internal void Fit(Axis axis)
    {
        if (Length(axis) is { } length) Rect!.SetLength(axis, length);
    }

    protected override void OnEnabled()
    {
        Rect!.Fitter = this;
        Rect.MarkLayout();
    }

    protected override void OnDisabled()
    {
        // Another fitter may have registered since, and its entry has to stay.
        if (Rect!.Fitter == this) Rect.Fitter = null;
    }

    private void Change(ref FitMode field, FitMode value)
    {
        if (field == value) return;
        field = value;
        // An inactive fitter needs no mark here, because OnEnabled marks the layout anyway.
        if (IsActive) Rect!.MarkLayout();
    }
}
