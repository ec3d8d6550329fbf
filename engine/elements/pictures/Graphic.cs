using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>Something flat that is seen: it says its areas in its own space and is asked again only after a change.</summary>
public abstract class Graphic : Component, IFlat
{
    private Rgba tint = Rgba.White;
    private Rgba stateTint = Rgba.White;
    private Material? material;

    public Rgba Tint { get => tint; set => Change(ref tint, value); }

    /// <summary>What a control multiplies the tint with to show its state.</summary>
    [NotCopied]
    public Rgba StateTint { get => stateTint; set => Change(ref stateTint, value); }

    /// <summary>The material. Null draws the graphic plainly.</summary>
    public Material? Material { get => material; set => Change(ref material, value); }

    /// <summary>Whether the pointer meets it. It has nothing to do with being seen: a clear area may catch, a picture may let through.</summary>
    public bool CatchesPointer { get; set; } = true;

    /// <summary>The color to draw with.</summary>
    protected Rgba SeenTint => tint * stateTint;

    /// <summary>Draws itself in its own space, in which the pivot is the origin.</summary>
    public abstract void Draw(DrawList list);

    /// <summary>Whether the pointer meets it at a point of its own space.</summary>
    public virtual bool Covers(Vector2 point) => Rect!.Area.Contains(point);

    /// <summary>Says that it looks different from now on.</summary>
    public void SetDirty()
    {
        if (IsActive) Node.Tree!.Repaint();
    }

    /// <summary>How far it may be seen outside of its rectangle.</summary>
    protected internal virtual float Margin => 0;

    protected override void OnEnabled()
    {
        Rect!.Graphics = [.. Rect.Graphics, this];
        SetDirty();
    }

    protected override void OnDisabled()
    {
        Rect!.Graphics = [.. Rect.Graphics.Where(other => other != this)];
        Node.Tree?.Repaint();
    }

    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        SetDirty();
    }

    /// <summary>Changes a field that the layout depends on.</summary>
    protected void ChangeSize<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        SetDirty();
        if (IsActive) Rect!.MarkLayout();
    }
}
