using System.Numerics;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>Portraits of those who live on the moor, for players to sit behind, and pictures of single things.</summary>
internal static class FacePainter
{
    public const int Size = 512;

    /// <summary>Paints somebody from the shoulders up.</summary>
    public static void Paint(SKCanvas canvas, int code) => Paint(canvas, code, PortraitSubjects.Face(code), 490, -0.56f);

    /// <summary>Paints the whole thing on its ground.</summary>
    public static void PaintWhole(SKCanvas canvas, int code, PortraitSubject thing) => Paint(canvas, code, thing, 235, 0);

    /// <summary>Paints the ground behind a face, in a square of <see cref="Brush.Size"/>.</summary>
    public static void PaintGround(Brush brush)
    {
        var palette = brush.Palette;
        brush.Wash(0, Brush.Size, [palette.Zenith, palette.Sky.Lighter(0.08f), palette.Horizon]);
        brush.Texture(Grain.Clouds, new SKRect(-100, -60, 760, 700), palette.Zenith.Fade(0.5f));
        brush.Halo(320, 300, 400, palette.Glow.Fade(0.6f));
        brush.Ring(320, 300, 252, 4, palette.Glow.Fade(0.55f));
        brush.Ring(320, 300, 272, 1.6f, palette.Glow.Fade(0.4f));
    }

    private static void Paint(SKCanvas canvas, int code, PortraitSubject sitter, float size, float middle) => Varnish.Over(canvas, () =>
    {
        var palette = Motif.Of(code).Palette;
        using var brush = new Brush(canvas, palette, new Dice(code), new SKPoint(150, 110));
        canvas.Save();
        canvas.Scale(Size / Brush.Size);
        PaintGround(brush);
        canvas.Save();
        canvas.Translate(320, 330 - middle * size);
        canvas.Scale(size);
        using var painter = new FigurePainter(new Coat(sitter.Dyes, palette), palette, new Vector2(-0.7f, -1));
        painter.Paint(canvas, sitter.Pose());
        canvas.Restore();
        brush.Wash(470, Brush.Size, [palette.Ground.Fade(0), palette.Ground.Fade(0.8f)]);
        brush.Texture(Grain.Paper, new SKRect(0, 0, Brush.Size, Brush.Size), palette.Ground.Fade(0.16f));
        canvas.Restore();
    });
}
