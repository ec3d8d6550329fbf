/*
 * Paints card backs and keeps one texture for each code. Of looks the code up and, when it is new,
 * gives Texture.PaintLater a job that calls Paint with the number in the code. Paint works from
 * the ground up: felt, borders, rings, twelve glyphs with spokes, the sign in the middle and the
 * corner glyphs.
 */
using System.Collections.Concurrent;
using Corvane3.Engine.Drawing;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>Backs of cards: a stone circle in brass on felt, in colors and with glyphs that the code chooses.</summary>
public static class CardBack
{
    /// <summary>
    /// Two threads may both run the factory for a new code, but both get the one texture that was
    /// stored.
    /// </summary>
    private static readonly ConcurrentDictionary<string, Texture> Made = [];

    private static readonly (uint Felt, uint Deep)[] Felts =
    [
        (0x1F3A72, 0x0A1430), (0x7A2436, 0x2A0A14), (0x1E6A58, 0x08261F), (0x5A3A86, 0x1A1034), (0x8A5A22, 0x301A08), (0x32404E, 0x10161E),
    ];

    public static Texture Of(string code) => Made.GetOrAdd(code, _ => Texture.PaintLater($"back {code}", FaceMap.Width / 2, FaceMap.Height / 2, canvas =>
    {
        // The texture has half the width and height of a face, while Paint uses the coordinates of
        // a whole one.
        canvas.Scale(0.5f);
        // A code that is no integer is painted as 0, but kept under its own text.
        Paint(canvas, int.TryParse(code, out var number) ? number : 0);
    }));

    internal static void Paint(SKCanvas canvas, int number)
    {
        // Felts repeat after six numbers and signs after nine: 10 takes felt 4 and sign 1.
        var (felt, deep) = Felts[number % Felts.Length];
        // The table holds no alpha, so it is added here; without it the colors would be fully
        // transparent.
        var (light, dark) = (new SKColor(felt | 0xFF000000), new SKColor(deep | 0xFF000000));
        var (x, y) = (FaceMap.Width / 2f, FaceMap.Height / 2f);
        canvas.Clear(new SKColor(0x0B, 0x10, 0x1E));
        var field = SKRect.Inflate(FaceMap.Card, -18, -18);
        using (var outline = Plates.CutCorners(field, 24))
        using (var shader = SKShader.CreateRadialGradient(new(x, y), 640, [Plates.Blend(light, SKColors.White, 0.22f), light, dark],
            [0, 0.3f, 1], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shader, IsAntialias = true }) canvas.DrawPath(outline, paint);
        Plates.Inlay(canvas, field, 24, 4);
        Plates.Inlay(canvas, SKRect.Inflate(field, -20, -20), 20, 1.6f);

        using var line = new SKPaint { Color = Plates.Brass, Style = SKPaintStyle.Stroke, StrokeWidth = 4, IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        foreach (var (radius, width) in new[] { (292f, 5f), (276, 1.6f), (206, 1.6f), (196, 4), (96, 3) })
        {
            line.StrokeWidth = width;
            canvas.DrawOval(x, y, radius, radius, line);
        }
        line.StrokeWidth = 5;
        for (var i = 0; i < 12; i++)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(i * 30);
            // 241 is the middle between the rings of 206 and 276, where the glyphs stand.
            using var glyph = Glyphs.PathOf(number + i * 31, 0, -241, 25);
            canvas.DrawPath(glyph, line);
            // Spokes start on the ring of 96. Each third one reaches 190, just short of the ring
            // of 196; the others end at 140.
            canvas.DrawLine(0, -96, 0, i % 3 == 0 ? -190 : -140, line);
            canvas.Restore();
        }
        canvas.Save();
        canvas.Translate(x, y);
        // Sign is given neither place nor size, so the canvas is moved and scaled for it.
        canvas.Scale(84);
        using (var sign = new SKPaint { Color = Plates.BrassLight, IsAntialias = true }) Marks.Sign(canvas, (Sign)(number % 9), sign);
        canvas.Restore();
        foreach (var (cornerX, cornerY) in new[] { (84f, 90f), (620, 90), (84, 934), (620, 934) })
        {
            using var glyph = Glyphs.PathOf(number, cornerX, cornerY, 28);
            canvas.DrawPath(glyph, line);
        }
    }
}
