using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using SkiaSharp;

namespace Corvane3.UI.Popup;

/// <summary>Draws rock, paper or scissors into the picture on the same node.</summary>
public sealed class HandIcon : Component
{
    private const int Size = 256;

    public enum Hand { Rock, Paper, Scissors }

    public Hand hand { get; set; }

    protected override void OnCreated()
    {
        if (Node.Get<Picture>() is { Sprite: null } picture) picture.Texture = Texture.Paint($"hand {hand}", Size, Size, Paint);
    }

    private void Paint(SKCanvas canvas)
    {
        using var light = SKShader.CreateLinearGradient(new SKPoint(0, 20), new SKPoint(0, 236),
            [new SKColor(0xF2, 0xD0, 0x8C), new SKColor(0xB9, 0x8A, 0x3E)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        using var edge = new SKPaint { IsAntialias = true, Color = new SKColor(0x1D, 0x14, 0x04), Style = SKPaintStyle.Stroke, StrokeWidth = 5 };
        // Little finger first, so that each finger covers the edge of the one behind it.
        for (var finger = 3; finger >= 0; finger--)
        {
            var isLong = hand == Hand.Paper || (hand == Hand.Scissors && finger < 2);
            var lean = hand == Hand.Rock ? 0 : (finger - 1.5f) * (hand == Hand.Scissors ? 14 : 7);
            DrawPart(canvas, paint, edge, 84 + finger * 33, 150, 34, isLong ? 122 - finger * 5 : 46, lean);
        }
        DrawPart(canvas, paint, edge, 134, 232, 134, 104, 0);
        DrawPart(canvas, paint, edge, 72, 206, 36, 84, hand == Hand.Paper ? -42 : 24);
    }

    /// <summary>Draws a rounded bar, tilted around its base point.</summary>
    private static void DrawPart(SKCanvas canvas, SKPaint paint, SKPaint edge, float x, float foot, float width, float height, float lean)
    {
        canvas.Save();
        canvas.RotateDegrees(lean, x, foot);
        var place = new SKRect(x - width / 2, foot - height, x + width / 2, foot);
        var round = MathF.Min(width, 60) / 2;
        canvas.DrawRoundRect(place, round, round, paint);
        canvas.DrawRoundRect(place, round, round, edge);
        canvas.Restore();
    }
}
