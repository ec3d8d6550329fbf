using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Layout;

/// <summary>What a child of a <see cref="FlexBox"/> asks for. Without it the child is as large as its content.</summary>
public sealed class FlexItem : Component, IFlat
{
    private float grow;
    private float shrink = 1;
    private FlexLength basis, width, height, minWidth, minHeight, maxWidth, maxHeight, left, right, top, bottom;
    private Edges margin;
    private FlexAlign align;
    private bool isAbsolute;

    /// <summary>Its share of spare room.</summary>
    public float Grow { get => grow; set => Change(ref grow, value); }

    /// <summary>Its share of what is missing, counted by its length.</summary>
    public float Shrink { get => shrink; set => Change(ref shrink, value); }

    /// <summary>Its length along the line before room is shared out. Auto: its width or height.</summary>
    public FlexLength Basis { get => basis; set => Change(ref basis, value); }

    public FlexLength Width { get => width; set => Change(ref width, value); }
    public FlexLength Height { get => height; set => Change(ref height, value); }
    public FlexLength MinWidth { get => minWidth; set => Change(ref minWidth, value); }
    public FlexLength MinHeight { get => minHeight; set => Change(ref minHeight, value); }
    public FlexLength MaxWidth { get => maxWidth; set => Change(ref maxWidth, value); }
    public FlexLength MaxHeight { get => maxHeight; set => Change(ref maxHeight, value); }

    public Edges Margin { get => margin; set => Change(ref margin, value); }

    public FlexAlign Align { get => align; set => Change(ref align, value); }

    /// <summary>Takes no part in the lines and is held by its distances from the sides of the box.</summary>
    public bool IsAbsolute { get => isAbsolute; set => Change(ref isAbsolute, value); }

    public FlexLength Left { get => left; set => Change(ref left, value); }
    public FlexLength Right { get => right; set => Change(ref right, value); }
    public FlexLength Top { get => top; set => Change(ref top, value); }
    public FlexLength Bottom { get => bottom; set => Change(ref bottom, value); }

    protected override void OnEnabled() => Rect!.MarkLayout();

    protected override void OnDisabled() => Rect!.MarkLayout();

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsActive) Rect!.MarkLayout();
    }
}
