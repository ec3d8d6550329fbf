using System.Numerics;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Backdrops;

/// <summary>What stands in the middle of a backdrop, and the lights on it that breathe.</summary>
internal static class SceneryPainter
{
    private const int GateLeft = 4, GateRight = 5;

    public static void Paint(SKCanvas canvas, Backdrop view)
    {
        if (view.Scenery == Scenery.Giant) Giant(canvas, view);
        LandPainter.Ridge(canvas, view, 0.6f, 318, 24, 4);
        LandPainter.Turf(canvas, view, 322, 540);
        using var brush = new Brush(canvas, view.Light, new Dice(view.Number, 6), new SKPoint(300, 130));
        switch (view.Scenery)
        {
            case Scenery.Village: Village(brush, view); break;
            case Scenery.Arches: Arches(brush, view); break;
            case Scenery.Wood: Wood(brush, view); break;
        }
        var stones = StonesOf(view);
        foreach (var stone in stones) StonePainter.Paint(brush, view, stone);
        if (stones == StandingStone.Ring) StonePainter.Lintel(brush, view, stones[GateLeft], stones[GateRight]);
        LandPainter.Ridge(canvas, view, 0.9f, 498, 22, 7);
    }

    public static void PaintLights(SKCanvas canvas, Backdrop view)
    {
        using var brush = new Brush(canvas, view.Light, new Dice(view.Number, 6), default);
        if (view.Scenery == Scenery.Village) Windows(brush, view);
        var stones = StonesOf(view);
        for (var i = 0; i < stones.Length; i++) StonePainter.Write(brush, stones[i], view.Number * 100 + i * 7);
    }

    private static StandingStone[] StonesOf(Backdrop view) => view.Scenery == Scenery.Stones ? StandingStone.Ring : StandingStone.Gate;

    private static void Village(Brush brush, Backdrop view)
    {
        foreach (var (x, foot, half, tall) in Houses(view))
        {
            var ridge = foot - tall - half * (tall > 100 ? 1.9f : 1.05f);
            brush.Shape(view.Land(0.6f + (foot - 318) / 200), new(x - half, foot + 40), new(x - half, foot - tall),
                new(x, ridge), new(x + half, foot - tall), new(x + half, foot + 40));
            brush.Line(x, ridge, x + half + 3, foot - tall + 2, 2.4f, view.Light.Horizon.Fade(0.45f));
        }
    }

    private static void Windows(Brush brush, Backdrop view)
    {
        var dice = new Dice(view.Number, 12);
        using var pane = new SKPaint { Color = brush.Palette.Glow.Lighter(0.35f) };
        foreach (var (x, foot, half, tall) in Houses(view))
        {
            for (var window = 0; window < 3; window++)
            {
                if (dice.Luck(0.55f)) continue;
                var (atX, atY) = (x - half * 0.55f + window * half * 0.55f, foot - tall * dice.Between(0.45f, 0.8f));
                brush.Halo(atX, atY, 34, brush.Palette.Glow.Fade(0.45f));
                brush.Canvas.DrawRect(atX - 3.5f, atY - 5, 7, 10, pane);
            }
        }
    }

    private static IEnumerable<(float X, float Foot, float Half, float Tall)> Houses(Backdrop view)
    {
        var dice = new Dice(view.Number, 11);
        for (var i = 0; i < 20; i++)
        {
            var half = dice.Between(24, 42);
            yield return (-590 + i * 60 + dice.Between(-16, 16), dice.Between(318, 352), half, i == 11 ? 170 : half * dice.Between(0.8f, 1.4f));
        }
    }

    private static void Arches(Brush brush, Backdrop view)
    {
        for (var i = 0; i < 7; i++)
        {
            var x = -620 + i * 190f;
            var height = brush.Dice.Between(130, 300);
            using var wall = new SKPathBuilder();
            wall.AddPoly(
                [new(x, 380), new(x, 360 - height), new(x + 40, 340 - height), new(x + 120, 352 - height),
                 new(x + 176, 360 - height * 0.72f), new(x + 182, 380)], true);
            using var whole = wall.Detach();
            wall.AddRoundRect(SKRect.Create(x + 42, 360 - height * 0.74f, 92, height), 46, 46);
            using var gate = wall.Detach();
            using var arch = whole.Op(gate, SKPathOp.Difference)!;
            brush.Fill(arch,
                SKShader.CreateLinearGradient(new(0, 360 - height), new(0, 380), [view.Land(0.5f).Mix(view.Light.Horizon, 0.24f), view.Land(0.7f)],
                    SKShaderTileMode.Clamp));
        }
    }

    private static void Wood(Brush brush, Backdrop view)
    {
        for (var i = 0; i < 26; i++)
        {
            var x = i < 13 ? brush.Dice.Between(-1080, -330) : brush.Dice.Between(330, 1080);
            Tree(brush, x, 372, -90 + brush.Dice.Between(-6, 6), brush.Dice.Between(70, 118), brush.Dice.Between(9, 17),
                view.Land(0.5f + MathF.Abs(x) / 3000), 6);
        }
    }

    private static void Tree(Brush brush, float x, float y, float turn, float length, float width, SKColor color, int forks)
    {
        var (toX, toY) = (x + MathF.Cos(turn * MathF.PI / 180) * length, y + MathF.Sin(turn * MathF.PI / 180) * length);
        brush.Line(x, y, toX, toY, width, color);
        if (forks == 0) return;
        for (var side = -1; side <= 1; side += 2)
            Tree(brush, toX, toY, turn + side * brush.Dice.Between(11, 34), length * brush.Dice.Between(0.62f, 0.84f), width * 0.66f, color, forks - 1);
    }

    /// <summary>Paints a giant that looks like one of the hills, as far away as they are.</summary>
    private static void Giant(SKCanvas canvas, Backdrop view)
    {
        var figure = new Figure();
        Elementals.Rock(figure, new Dice(1, 5));
        using var air = SKColorFilter.CreateBlendMode(view.Land(0.34f).Fade(0.72f), SKBlendMode.SrcATop);
        using var far = new SKPaint { ColorFilter = air };
        canvas.SaveLayer(far);
        canvas.Translate(-90, 190);
        canvas.Scale(430, 330);
        using var painter = new FigurePainter(new Coat(70, view.Light), view.Light, new Vector2(0.8f, -0.6f));
        painter.Paint(canvas, figure);
        canvas.Restore();
    }
}
