/*
 * Builds interface sprites by handing painting callbacks to Texture.PaintLater. Round sets up a
 * square canvas with the origin in the middle and a radius of 1, and the signs, figures, numbers
 * and card sheaves are painted in that space. Where there is a backing stone it goes down first,
 * at full size; only then is the canvas shrunk for what lies on it. The transforms add up and are
 * not undone within a callback, so the order of the steps matters.
 */
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Text;
using Corvane3.Loop;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>Makes the small pictures of the interface. They are painted when they are first seen.</summary>
internal static class Icons
{
    private const int Size = 96;

    private static readonly SKColor Ivory = new(0xF4, 0xEE, 0xDD), Night = new(0x12, 0x1B, 0x34);

    public static Sprite Nothing { get; } = new(Texture.PaintLater("nothing", 4, 4, _ => { }));

    public static Sprite Black { get; } = new(Texture.PaintLater("black", 4, 4, canvas => canvas.Clear(SKColors.Black)));

    /// <summary>Paints around 0, 0 with a radius of 1.</summary>
    public static Sprite Round(string name, Action<SKCanvas> paint) => new(Texture.PaintLater(name, Size, Size, canvas =>
    {
        // The origin moves to pixel 48, 48, and one unit becomes 46 pixels. The 2 pixels left at
        // each side keep soft edges from being cut off.
        canvas.Translate(Size / 2f, Size / 2f);
        canvas.Scale(Size / 2f - 2);
        paint(canvas);
    }));

    /// <summary>A sign alone, on a small dark stone.</summary>
    public static Sprite Kind(Sign sign) => Round($"kind {sign}", canvas =>
    {
        Stone(canvas, Marks.ColorOf(sign));
        using var paint = new SKPaint { Color = Ivory, IsAntialias = true };
        // Scaled only after the stone is painted, so the stone keeps its full size and the sign
        // alone shrinks.
        canvas.Scale(0.84f);
        Marks.Sign(canvas, sign, paint);
    });

    /// <summary>A figure as its outline, for races and commands.</summary>
    public static Sprite Outline(string name, Action<Figure, Dice> draw, SKColor? stone = null, float light = 1) => Round(name, canvas =>
    {
        if (stone is { } color)
        {
            Stone(canvas, color);
            // The rim's stroke covers 0.925 to 0.995 along the sides, so a clip at 0.92 keeps the
            // figure from painting over the brass. It is set before the scaling below and is
            // therefore measured in units of the stone.
            using var inside = Plates.CutCorners(new SKRect(-0.92f, -0.92f, 0.92f, 0.92f), 0.4f);
            canvas.ClipPath(inside, antialias: true);
        }
        var figure = new Figure();
        draw(figure, new Dice(0));
        canvas.Scale(stone == null ? 0.84f : 0.72f);
        // This comes after the scale, so the shift is in units of the figure: on a stone it is
        // 0.05 × 0.72 = 0.036.
        canvas.Translate(0, 0.05f);
        using var fill = new SKPaint { Color = Plates.Blend(Night, Ivory, light), IsAntialias = true };
        using var seam = new SKPaint { Color = Night.WithAlpha(210), IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 0.045f };
        foreach (var part in figure.Parts)
        {
            // A line gets the seam alone, with no fill. A Glow shape is not filled either, but is
            // stroked here and again below, which makes its translucent seam denser. A Deep shape
            // is stroked, filled and stroked again.
            canvas.DrawPath(part.Outline, part.Ink is Ink.Deep or Ink.Glow || part.IsLine ? seam : fill);
            if (part.Ink == Ink.Deep && !part.IsLine) canvas.DrawPath(part.Outline, fill);
            if (!part.IsLine) canvas.DrawPath(part.Outline, seam);
            // The figure is built anew for each painting and its outlines are released here, so
            // draw must not add a path that is used again elsewhere.
            part.Outline.Dispose();
        }
    });

    /// <summary>A number or a word on a stone.</summary>
    public static Sprite Number(string name, string text, SKColor color) => Round(name, canvas =>
    {
        Stone(canvas, color);
        // Three characters or more get the smaller size: "12" is written at 1.15, "100" at 0.72.
        Write(canvas, text, text.Length > 2 ? 0.72f : 1.15f);
    });

    /// <summary>A command in its four looks: usual, pointed at, pressed, not to be had.</summary>
    public static Sprite[] Command(string name, SKColor color, Action<Figure, Dice> draw) =>
    [
        Outline(name, draw, color, 0.92f),
        Outline(name + " lit", draw, Plates.Blend(color, SKColors.White, 0.3f)),
        Outline(name + " pressed", draw, Plates.Blend(color, SKColors.Black, 0.3f), 0.8f),
        Outline(name + " off", draw, new SKColor(0x3A, 0x42, 0x54), 0.5f),
    ];

    /// <summary>A sheaf of cards with a sign on it, blue for one's own side and red for the other.</summary>
    public static Sprite Pile(string name, bool own, Sign? sign, SKColor card) => Round(name, canvas =>
    {
        Stone(canvas, own ? new SKColor(0x24, 0x54, 0x9C) : new SKColor(0xA8, 0x34, 0x24));
        // Counts down so that the front card, i = 0, is painted last and covers the others. Each
        // card further back lies 0.1 to the right and 0.08 higher.
        for (var i = 2; i >= 0; i--)
        {
            var box = SKRect.Create(-0.38f + i * 0.1f, -0.5f - i * 0.08f + 0.06f, 0.72f, 1.0f);
            Plates.Fill(canvas, box, 0.08f, Plates.Blend(card, SKColors.White, 0.3f - i * 0.1f), Plates.Blend(card, SKColors.Black, 0.2f + i * 0.1f));
            using var outline = Plates.CutCorners(box, 0.08f);
            using var line = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 0.04f, Color = Night, IsAntialias = true };
            canvas.DrawPath(outline, line);
        }
        // Without a sign the sheaf stays bare.
        if (sign is not { } shown) return;
        // This is the middle of the front card: -0.38 + 0.72 / 2 = -0.02 across, and -0.44 + 1.0 /
        // 2 = 0.06 down.
        canvas.Translate(-0.02f, 0.06f);
        canvas.Scale(0.42f);
        using var paint = new SKPaint { Color = Ivory, IsAntialias = true };
        Marks.Sign(canvas, shown, paint);
    });

    /// <summary>
    /// Expects a canvas where the radius is 1 and leaves its transform as it was, so callers can go
    /// on painting in the same units.
    /// </summary>
    public static void Stone(SKCanvas canvas, SKColor color)
    {
        using var shader = SKShader.CreateLinearGradient(new(-0.4f, -1), new(0.4f, 1),
            [Plates.Blend(color, SKColors.White, 0.28f), color, Plates.Blend(color, SKColors.Black, 0.45f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        using var outline = Plates.CutCorners(new SKRect(-0.96f, -0.96f, 0.96f, 0.96f), 0.42f);
        canvas.DrawPath(outline, paint);
        using var rim = new SKPaint { Color = Plates.Brass, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 0.07f };
        canvas.DrawPath(outline, rim);
    }

    private static void Write(SKCanvas canvas, string text, float size)
    {
        // The text is laid out in hundredths: the box of ±100 covers the same square as ±1, and a
        // size of 1.15 becomes 115. The canvas stays scaled afterwards, so this has to be the last
        // step of a picture.
        canvas.Scale(0.01f);
        new FaceText(new(-100, -100, 100, 100), new TextStyle { Font = "Narrow", Bold = true, Size = size * 100,
            Wraps = false, Anchor = TextAnchor.MiddleCenter }) { Text = text, Color = Rgba.White }.Paint(canvas);
    }
}
