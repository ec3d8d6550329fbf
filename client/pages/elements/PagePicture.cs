using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Loop;

namespace Corvane3.Pages;

/// <summary>Shows a texture whole, cut to its area, or stretched over it.</summary>
internal sealed class PagePicture : Graphic, IMeasured
{
    private Texture? texture;
    private PictureFit fit;
    private Vector4 cut;
    private float arrived = 1;

    public Texture? Texture { get => texture; set => ChangeSize(ref texture, value); }

    public PictureFit Fit { get => fit; set => Change(ref fit, value); }

    /// <summary>What the corners lose, from the upper left one round.</summary>
    public Vector4 Cut { get => cut; set => Change(ref cut, value); }

    /// <summary>How far a picture that came late has faded in.</summary>
    public float Arrived { get => arrived; set => Change(ref arrived, value); }

    public override void Draw(DrawList list)
    {
        var area = Rect!.Area;
        if (texture is null || area.Width <= 0 || area.Height <= 0) return;
        // How much wider the area is than the picture, both taken as equally high.
        var ratio = area.Width * texture.Height / (area.Height * texture.Width);
        var part = new Vector2(MathF.Min(1, ratio), MathF.Min(1, 1 / ratio));
        var seen = Engine.Drawing.Rect.Unit;
        if (fit == PictureFit.Cover) seen = new Rect((1 - part.X) / 2, (1 - part.Y) / 2, part.X, part.Y);
        if (fit is PictureFit.Contain or PictureFit.Stand)
        {
            var size = area.Size * new Vector2(part.Y, part.X);
            var foot = fit == PictureFit.Stand ? area.Min.Y : area.Center.Y - size.Y / 2;
            area = new Rect(area.Center.X - size.X / 2, foot, size.X, size.Y);
        }
        var tint = SeenTint;
        tint = tint.WithAlpha(tint.A * arrived);
        if (cut == Vector4.Zero) list.Quad(area, texture, seen, tint, Material);
        else DrawCut(list, texture, area, seen, tint);
    }

    private void DrawCut(DrawList list, Texture shown, Rect area, Rect seen, Rgba tint)
    {
        var (left, right, top, bottom) = (area.Left, area.Right, area.Top, area.Bottom);
        ReadOnlySpan<Vector2> corners =
        [
            new(left, top - cut.X), new(left + cut.X, top), new(right - cut.Y, top), new(right, top - cut.Y),
            new(right, bottom + cut.Z), new(right - cut.Z, bottom), new(left + cut.W, bottom), new(left, bottom + cut.W),
        ];
        Span<Vector2> places = stackalloc Vector2[corners.Length];
        for (var i = 0; i < corners.Length; i++) places[i] = seen.Min + (corners[i] - area.Min) / area.Size * seen.Size;
        list.Polygon(corners, places, shown, tint, Material);
    }

    Extent IMeasured.Measure(Axis axis) => new(0, texture is null ? 0 : axis == Axis.Horizontal ? texture.Width : texture.Height, -1);
}
