using System.Numerics;
using Corvane3.Media.Art;
using Corvane3.Media.Backdrops;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>Pictures behind the menu with somebody in front, who is a sheet of their own and so can move.</summary>
internal static class WallpaperPainter
{
    private static readonly (int View, PortraitSubject Who)[] All =
    [
        (2, new(Birds.Falcon, 3, 50)), (8, new(People.Warrior, 3, 30)), (3, new(People.SpellCaster, 0, 10)), (10, new(People.Shroud, 1, 80)),
        (9, new(Elementals.Cyberse, 2, 60)), (11, new(Dragons.Soaring, 2, 0)), (6, new(Beasts.Stag, 0, 21)), (17, new(Wares.Balloon, 4, 60)),
    ];

    /// <summary>The number of the view behind.</summary>
    public static int ViewOf(int code) => Chosen(code).View;

    /// <summary>Paints the figure in front, in a square of this size.</summary>
    public static void PaintFront(SKCanvas canvas, int code, int size)
    {
        var light = Backdrop.Of(ViewOf(code)).Light;
        canvas.Save();
        canvas.Translate(size / 2f, size * 0.57f);
        canvas.Scale(size * 0.38f);
        using var painter = new FigurePainter(new Coat(Chosen(code).Who.Dyes, light), light, new Vector2(0.8f, -0.9f));
        painter.Paint(canvas, Chosen(code).Who.Pose());
        canvas.Restore();
    }

    public static void Paint(SKCanvas canvas, int code, int width, int height)
    {
        BackdropPainter.PaintAll(canvas, Backdrop.Of(ViewOf(code)), width, height);
        canvas.Save();
        canvas.Translate(width / 2f - height * 0.53f, -height * 0.04f);
        PaintFront(canvas, code, (int)(height * 1.06f));
        canvas.Restore();
    }

    private static (int View, PortraitSubject Who) Chosen(int code) => All[(code % 10000 + All.Length - 1) % All.Length];
}
