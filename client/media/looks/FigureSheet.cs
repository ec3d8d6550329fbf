using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>Figures without a ground, to stand on tables and to rush through pictures.</summary>
internal static class FigureSheet
{
    public const int Size = 768;

    private const float Scale = 0.4f;

    /// <summary>How far from the middle wings may reach; wider figures are drawn smaller.</summary>
    private const float Reach = 0.48f;

    /// <summary>Companions and graves by their item's code.</summary>
    public static void PaintItem(SKCanvas canvas, int code)
    {
        var sitter = Items.KindOf(code) == Items.ItemType.Mate ? PortraitSubjects.Mate(code) : PortraitSubjects.Grave(code);
        Paint(canvas, sitter.Pose(), sitter.Dyes, Motif.Of(1).Palette);
    }

    public static void PaintCard(SKCanvas canvas, int code)
    {
        var card = CardsManager.Get(code);
        var figure = new Figure();
        (Casting.Of(code) ?? Scenes.FigureOf(card))(figure, new Dice(code));
        Paint(canvas, figure, code, Palette.Of(card));
    }

    private static void Paint(SKCanvas canvas, Figure figure, int dyes, Palette light) => Varnish.Over(canvas, () =>
    {
        canvas.Save();
        canvas.Translate(Size / 2f, Size * 0.53f);
        var half = figure.Parts.Max(part => Math.Max(part.Outline.Bounds.Right, -part.Outline.Bounds.Left));
        canvas.Scale(Size * Math.Min(Scale, Reach / half));
        using var painter = new FigurePainter(Coat.Of(figure, dyes, light), light, new Vector2(-0.6f, -1));
        painter.Paint(canvas, figure);
        canvas.Restore();
    });
}
