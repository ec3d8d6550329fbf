using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The entries of an item list that are no items: any one, the same one, none, and the player's own picture.</summary>
internal static class MenuIcons
{
    private const int Size = 512;
    private static readonly Motif Moor = Motif.Of(1);

    public static void Random(SKCanvas canvas) => Paint(canvas, () => Figure(canvas, Things.DicePair, 2));

    public static void Same(SKCanvas canvas) => Paint(canvas, () =>
    {
        foreach (var turn in new[] { 0, 180 })
        {
            canvas.Save();
            canvas.RotateDegrees(turn, Size / 2f, Size / 2f);
            using var way = new SKPathBuilder();
            way.AddArc(new SKRect(146, 146, 366, 366), 195, 130);
            using var arc = way.Detach();
            using var line = new SKPaint { Color = Metalwork.Brass, Style = SKPaintStyle.Stroke, StrokeWidth = 30, IsAntialias = true };
            canvas.DrawPath(arc, line);
            way.Reset();
            way.AddPoly([new(326, 150), new(396, 216), new(310, 240)], true);
            using var head = way.Detach();
            using var fill = new SKPaint { Color = Metalwork.Brass, IsAntialias = true };
            canvas.DrawPath(head, fill);
            canvas.Restore();
        }
    });

    public static void Nothing(SKCanvas canvas) => Paint(canvas, () =>
    {
        using var line = new SKPaint { Color = Metalwork.Brass.Darker(0.2f), Style = SKPaintStyle.Stroke, StrokeWidth = 26, IsAntialias = true };
        canvas.DrawCircle(Size / 2f, Size / 2f, 110, line);
        canvas.DrawLine(178, 334, 334, 178, line);
    });

    public static void Own(SKCanvas canvas) => Paint(canvas, () => Figure(canvas, Things.Hand, 1));

    public static void Spot(SKCanvas canvas)
    {
        using var fading = SKShader.CreateRadialGradient(new(Size / 2f, Size / 2f), Size / 2f,
            [SKColors.White, SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(0)], [0, 0.45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fading };
        canvas.DrawPaint(paint);
    }

    private static void Figure(SKCanvas canvas, Action<Figure, Dice> draw, int kind) =>
        Metalwork.Paint(canvas, Moor with { Emblem = (figure, _) => draw(figure, new Dice(kind, 5)) }, Size / 2f, Size / 2f, 135);

    private static void Paint(SKCanvas canvas, Action sign)
    {
        var area = new SKRect(14, 14, Size - 14, Size - 14);
        using (var edge = Plates.CutCorners(area, 60))
        {
            canvas.Save();
            canvas.ClipPath(edge, antialias: true);
            Cloth.Paint(canvas, area, Moor, 0.7f);
            canvas.Restore();
        }
        Plates.Inlay(canvas, area, 60, 9);
        sign();
    }
}
