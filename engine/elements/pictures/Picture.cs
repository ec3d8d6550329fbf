using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Shows a sprite over its rectangle; without one a plain area of its tint.</summary>
public sealed class Picture : Graphic, IMeasured
{
    private Sprite? sprite;
    private Sprite? stateSprite;
    private bool keepsAspect;
    private FillKind fill;
    private float fillAmount = 1;

    public Sprite? Sprite { get => sprite; set => ChangeSize(ref sprite, value); }

    /// <summary>The whole of a texture as the sprite.</summary>
    [NotCopied]
    public Texture? Texture
    {
        get => sprite?.Texture;
        set => Sprite = value is null ? null : new Sprite(value);
    }

    /// <summary>Shown in place of the sprite while a control is in a certain state.</summary>
    [NotCopied]
    public Sprite? StateSprite { get => stateSprite; set => Change(ref stateSprite, value); }

    /// <summary>Shows the sprite in its own proportions, as large as the rectangle allows.</summary>
    public bool KeepsAspect { get => keepsAspect; set => Change(ref keepsAspect, value); }

    /// <summary>Shows only a part of the sprite.</summary>
    public FillKind Fill { get => fill; set => Change(ref fill, value); }

    /// <summary>The part that is shown, from 0 to 1.</summary>
    public float FillAmount { get => fillAmount; set => Change(ref fillAmount, Math.Clamp(value, 0, 1)); }

    public override void Draw(DrawList list)
    {
        var shown = stateSprite ?? sprite;
        var area = shown is not null && keepsAspect ? Fitted(shown) : Rect!.Area;
        if (fill != FillKind.None && fillAmount < 1) DrawPart(list, area, shown ?? new Sprite(Texture.White));
        else if (shown is null) list.Quad(area, Texture.White, Drawing.Rect.Unit, SeenTint, Material);
        else list.Sprite(area, shown, SeenTint, Material);
    }

    Extent IMeasured.Measure(Axis axis)
    {
        if (sprite is null) return Extent.Unset;
        var border = axis == Axis.Horizontal ? sprite.Border.Horizontal : sprite.Border.Vertical;
        var length = sprite.IsSliced ? border / sprite.PixelsPerUnit : axis == Axis.Horizontal ? sprite.Width : sprite.Height;
        return new Extent(0, length, -1);
    }

    private Rect Fitted(Sprite shown)
    {
        var area = Rect!.Area;
        var scale = MathF.Min(area.Width / shown.Width, area.Height / shown.Height);
        var size = new Vector2(shown.Width, shown.Height) * scale;
        var corner = area.Min + (area.Size - size) * Rect.Pivot;
        return new Rect(corner.X, corner.Y, size.X, size.Y);
    }

    private void DrawPart(DrawList list, Rect area, Sprite shown)
    {
        if (fillAmount <= 0) return;
        if (fill is FillKind.Clockwise or FillKind.CounterClockwise)
        {
            foreach (var piece in RadialFill.Pieces(fillAmount, fill == FillKind.Clockwise)) DrawPiece(list, area, shown, piece);
            return;
        }
        var share = fillAmount;
        var part = fill switch
        {
            FillKind.FromLeft => new Rect(0, 0, share, 1),
            FillKind.FromRight => new Rect(1 - share, 0, share, 1),
            FillKind.FromBottom => new Rect(0, 0, 1, share),
            _ => new Rect(0, 1 - share, 1, share),
        };
        DrawPiece(list, area, shown, [part.Min, new(part.Right, part.Bottom), part.Max, new(part.Left, part.Top)]);
    }

    /// <summary>Draws a polygon of the sprite. The corners are fractions of the area.</summary>
    private void DrawPiece(DrawList list, Rect area, Sprite shown, ReadOnlySpan<Vector2> corners)
    {
        Span<Vector2> points = stackalloc Vector2[corners.Length], uvs = stackalloc Vector2[corners.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            points[i] = area.Min + corners[i] * area.Size;
            uvs[i] = shown.Region.Min + corners[i] * shown.Region.Size;
        }
        list.Polygon(points, uvs, shown.Texture, SeenTint, Material);
    }
}
