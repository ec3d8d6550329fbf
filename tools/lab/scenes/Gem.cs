using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Gives the picture beside it a cut stone to show.</summary>
public sealed class Gem : Component
{
    private static readonly Texture Stone = Texture.Paint("gem", 192, 192, Paint);

    protected override void OnCreated() => Node.Get<Picture>()!.Texture = Stone;

    private static void Paint(SKCanvas canvas)
    {
        SKPoint[] rim = [new(60, 8), new(132, 8), new(184, 60), new(184, 132), new(132, 184), new(60, 184), new(8, 132), new(8, 60)];
        SKPoint[] table = [new(74, 42), new(118, 42), new(150, 74), new(150, 118), new(118, 150), new(74, 150), new(42, 118), new(42, 74)];
        byte[] light = [235, 205, 150, 105, 80, 95, 140, 190];
        using var paint = new SKPaint { IsAntialias = true };
        for (var i = 0; i < rim.Length; i++)
        {
            var next = (i + 1) % rim.Length;
            paint.Color = new SKColor((byte)(light[i] * 0.30f), (byte)(light[i] * 0.82f), (byte)(light[i] * 0.86f));
            Fill(canvas, paint, rim[i], rim[next], table[next], table[i]);
        }
        using var shine = SKShader.CreateLinearGradient(new(50, 40), new(150, 150), [new(0xC8, 0xF6, 0xEE), new(0x2E, 0x8C, 0x98)], SKShaderTileMode.Clamp);
        paint.Shader = shine;
        Fill(canvas, paint, table);
    }

    private static void Fill(SKCanvas canvas, SKPaint paint, params SKPoint[] points)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly(points);
        using var path = outline.Detach();
        canvas.DrawPath(path, paint);
    }
}
