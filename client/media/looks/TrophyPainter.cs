using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The trophies of the built-in tournaments, numbered from 1 in the order of their formats, in a square of 512 pixels.</summary>
internal static class TrophyPainter
{
    // Outlines are the right half, from the top of the axis down to it again; the axis is x = 0.
    private const string Bowl = "M0 150H150V164H140C140 250 80 290 22 304C10 330 14 360 62 384V398H0Z";
    private const string Cup = "M0 70H118V86H108C112 200 92 268 22 298C8 316 30 322 30 332C10 344 16 368 68 384V398H0Z";
    private const string Urn = "M0 14C18 14 20 38 8 46C20 66 78 66 92 98H108V114H92C150 190 110 276 24 306C10 330 16 364 76 382V398H0Z";
    private const string Goblet = "M0 56H104C84 120 96 250 16 290C8 310 26 316 26 326C8 340 12 370 64 386V398H0Z";
    private const string Shield = "M0 50C40 80 90 84 132 78C140 220 100 300 16 350V372L62 386V398H0Z";
    private const string Ears = "M96 118C190 70 200 210 76 256";
    private const string Wings = "M70 156C150 140 178 84 186 50C206 150 176 240 40 264";

    private static readonly SKColor Gold = new(0xFFE6B84E), Silver = new(0xFFB8C4D8), Copper = new(0xFFCE8050), Verdigris = new(0xFF74B8A4);

    private static readonly (string Body, string? Handles, SKColor Metal, int House, float EmblemY)[] Trophies =
    [
        (Bowl, null, Copper, 1, 218),
        (Cup, Ears, Silver, 5, 172),
        (Urn, Wings, Gold, 16, 196),
        (Cup, Ears, Copper, 12, 172),
        (Bowl, null, Verdigris, 6, 218),
        (Shield, null, Silver, 8, 186),
        (Goblet, null, Gold, 9, 150),
        (Goblet, Wings, Metalwork.Brass, 15, 160),
    ];

    public static void Paint(SKCanvas canvas, int number)
    {
        var (body, handles, metal, house, emblemY) = Trophies[Math.Clamp(number - 1, 0, Trophies.Length - 1)];
        var motif = Motif.Of(house);
        using var brush = new Brush(canvas, motif.Palette, new Dice(number), SKPoint.Empty);
        canvas.Translate(256, 0);
        brush.Halo(0, 250, 250, motif.Glow.Fade(0.3f), SKBlendMode.SrcOver);
        if (handles is not null) Handles(canvas, handles, metal);
        Turned(canvas, "M0 396H88L98 410V470H118V494H0Z", motif.Cloth.Darker(0.25f));
        Turned(canvas, "M0 424H58V458H0Z", metal);
        for (var glyph = -1; glyph <= 1; glyph++) Glyphs.Paint(brush, number * 9 + glyph, glyph * 32, 441, 9, 2.4f, metal.Darker(0.75f));
        Turned(canvas, body, metal);
        brush.Dot(0, emblemY, 53, motif.Dark);
        brush.Dot(0, emblemY, 48, motif.Cloth);
        brush.Ring(0, emblemY, 50, 3.5f, metal.Lighter(0.5f));
        Metalwork.Paint(canvas, motif, 0, emblemY, 36, metal);
    }

    private static void Handles(SKCanvas canvas, string outline, SKColor metal)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        for (var side = 0; side < 2; side++)
        {
            foreach (var layer in (ReadOnlySpan<(float, SKColor)>)[(21, metal.Darker(0.75f)), (15, metal.Darker(0.2f)), (5, metal.Lighter(0.45f))])
            {
                (paint.StrokeWidth, paint.Color) = layer;
                canvas.DrawPath(path, paint);
            }
            canvas.Scale(-1, 1);
        }
    }

    /// <summary>Mirrors half an outline, and shades it like a turned and polished piece.</summary>
    private static void Turned(SKCanvas canvas, string halfOutline, SKColor color)
    {
        using var right = SKPath.ParseSvgPathData(halfOutline);
        using var left = SKPath.ParseSvgPathData(halfOutline);
        left.Transform(SKMatrix.CreateScaleTranslation(-1, 1, 0.5f, 0));
        using var whole = right.Op(left, SKPathOp.Union);
        using var shine = SKShader.CreateLinearGradient(new(whole.Bounds.Left, 0), new(whole.Bounds.Right, 0),
            [color.Darker(0.45f), color, color.Lighter(0.7f), color, color.Darker(0.55f), color.Darker(0.15f)],
            [0, 0.16f, 0.3f, 0.48f, 0.82f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shine };
        canvas.DrawPath(whole, paint);
        paint.Shader = null;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 3;
        paint.Color = color.Darker(0.75f);
        canvas.DrawPath(whole, paint);
    }
}
