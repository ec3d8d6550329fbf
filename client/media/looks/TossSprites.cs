using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>The faces of coins and dice, in white and gray for a tint.</summary>
internal static class TossSprites
{
    private const int Size = 200;

    /// <summary>The pips of each face as cells of a grid of three by three.</summary>
    private static readonly int[][] Pips = [[4], [2, 6], [2, 4, 6], [0, 2, 6, 8], [0, 2, 4, 6, 8], [0, 2, 3, 5, 6, 8]];

    private static readonly SKColor Engraved = new(0x38, 0x34, 0x30);
    private static readonly Sprite[] DieFaces = [.. Pips.Select(Die)];

    /// <summary>A crown.</summary>
    public static Sprite Heads { get; } = Coin("heads", "M-48 34 L-56 -30 L-24 -4 L0 -48 L24 -4 L56 -30 L48 34 Z");

    /// <summary>A crescent.</summary>
    public static Sprite Tails { get; } = Coin("tails", "M22 -50 A55 55 0 1 0 50 22 A44 44 0 0 1 22 -50 Z");

    /// <summary>Numbers above 6 wrap around.</summary>
    public static Sprite DieFace(int number) => DieFaces[(number + Pips.Length - 1) % Pips.Length];

    private static Sprite Coin(string name, string emblem) => Face(name, (canvas, paint) =>
    {
        canvas.DrawCircle(0, 0, 96, paint);
        paint.Color = Engraved;
        using var path = SKPath.ParseSvgPathData(emblem);
        canvas.DrawPath(path, paint);
        (paint.IsStroke, paint.StrokeWidth) = (true, 4);
        canvas.DrawCircle(0, 0, 82, paint);
    });

    private static Sprite Die(int[] pips) => Face($"die {pips.Length}", (canvas, paint) =>
    {
        canvas.DrawRoundRect(-94, -94, 188, 188, 30, 30, paint);
        paint.Color = Engraved;
        foreach (var cell in pips) canvas.DrawCircle((cell % 3 - 1) * 50, (cell / 3 - 1) * 50, 18, paint);
    });

    private static Sprite Face(string name, Action<SKCanvas, SKPaint> draw) => new(Texture.PaintLater(name, Size, Size, canvas =>
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.Translate(Size / 2f, Size / 2f);
        draw(canvas, paint);
    }, mipLevels: true));
}
