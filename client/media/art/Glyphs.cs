using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>The writing of the standing stones: every number is a glyph of its own.</summary>
internal static class Glyphs
{
    public static void Paint(Brush brush, int number, float x, float y, float size, float width, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        using var path = PathOf(number, x, y, size);
        brush.Canvas.DrawPath(path, paint);
    }

    /// <summary>A stave with two or three marks to its sides, and now and then a ring.</summary>
    public static SKPath PathOf(int number, float x, float y, float size)
    {
        var dice = new Dice(number, 77);
        using var path = new SKPathBuilder();
        path.MoveTo(x, y - size);
        path.LineTo(x, y + size);
        for (var mark = 0; mark < 2 + dice.Below(2); mark++)
        {
            var (from, side) = (-0.85f + 0.6f * mark, dice.Luck(0.5f) ? 0.7f : -0.7f);
            var drop = dice.Pick(-0.45f, 0f, 0.45f);
            path.MoveTo(x, y + from * size);
            path.LineTo(x + side * size, y + (from + drop) * size);
            if (dice.Luck(0.4f)) path.LineTo(x, y + (from + drop * 2 + 0.1f) * size);
            else if (dice.Luck(0.4f)) path.LineTo(x + side * size, y + (from + drop + 0.5f) * size);
        }
        if (dice.Luck(0.35f)) path.AddCircle(x, y + size * 0.45f, size * 0.4f, SKPathDirection.Clockwise);
        return path.Detach();
    }
}
