using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>A painted panel: corners cut off or rounded, a color that may run from top to bottom, a line inside its edge, a soft shadow.</summary>
public class Shape : Graphic
{
    private Vector4 corners;
    private bool isRound;
    private Rgba top = Rgba.White;
    private Rgba bottom = Rgba.White;
    private Rgba line = Rgba.Clear;
    private float lineWidth;
    private Rgba shadow = Rgba.Clear;
    private float shadowBlur;

    /// <summary>How much each corner loses: upper left, upper right, lower right, lower left.</summary>
    public Vector4 Corners { get => corners; set => Change(ref corners, value); }

    /// <summary>If true, corners are rounded and not cut off.</summary>
    public bool IsRound { get => isRound; set => Change(ref isRound, value); }

    public Rgba Top { get => top; set => Change(ref top, value); }

    public Rgba Bottom { get => bottom; set => Change(ref bottom, value); }

    public Rgba Line { get => line; set => Change(ref line, value); }

    public float LineWidth { get => lineWidth; set => Change(ref lineWidth, value); }

    public Rgba Shadow { get => shadow; set => Change(ref shadow, value); }

    public float ShadowBlur { get => shadowBlur; set => Change(ref shadowBlur, value); }

    protected internal override float Margin => ShapePainter.Margin(Style);

    private ShapeStyle Style => new(corners.X, corners.Y, corners.Z, corners.W, isRound, top, bottom, line, lineWidth, shadow, shadowBlur);

    public override void Draw(DrawList list)
    {
        var area = Rect!.Area;
        if (area.Width <= 0 || area.Height <= 0) return;
        var sprite = ShapePainter.Paint(Style, area.Height + 2 * Margin, list.PixelsPerUnit);
        list.Sprite(area.Grow(Margin), sprite, SeenTint, Material);
    }
}
