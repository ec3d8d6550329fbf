using Corvane3.Engine.Drawing;
using Corvane3.Engine.Text;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>The small parts that faces of both styles are made of.</summary>
internal static class FaceParts
{
    private static readonly Rgba Dark = Rgba.Parse("#1C1408");
    private static readonly Texture[] Stars = [Make("level", canvas => Marks.Star(canvas, false)), Make("rank", canvas => Marks.Star(canvas, true))];
    private static readonly Texture[] ArrowPictures =
        [Make("arrow", canvas => Marks.Arrow(canvas, false)), Make("lit arrow", canvas => Marks.Arrow(canvas, true))];

    /// <summary>Directions in the order of the marker bits, the middle left out.</summary>
    private static readonly (int X, int Y)[] Directions = [(-1, 1), (0, 1), (1, 1), (-1, 0), (1, 0), (-1, -1), (0, -1), (1, -1)];

    public static void Star(SKCanvas canvas, float x, float y, float radius, bool rank) =>
        canvas.DrawSprite(new Sprite(Stars[rank ? 1 : 0]), new SKRect(x - radius, y - radius, x + radius, y + radius));

    public static void Arrows(SKCanvas canvas, SKRect window, bool[] lit, float size)
    {
        for (var i = 0; i < Directions.Length; i++)
        {
            var (x, y) = Directions[i];
            canvas.Save();
            canvas.Translate(window.MidX + x * (window.Width / 2 + 1), window.MidY + y * (window.Height / 2 + 1));
            canvas.RotateRadians(MathF.Atan2(x, -y));
            canvas.DrawSprite(new Sprite(ArrowPictures[lit[i] ? 1 : 0]), new SKRect(-size, -size, size, size));
            canvas.Restore();
        }
    }

    public static void Caption(SKCanvas canvas, string text, float left, float middle) =>
        new FaceText(new(left, middle - 16, left + 80, middle + 18), new TextStyle { Font = "Narrow", Bold = true,
            Size = 22, Wraps = false, Anchor = TextAnchor.MiddleLeft }) { Text = text, Color = Dark }.Paint(canvas);

    /// <summary>Links of a chain, one for each arrow, up to eight.</summary>
    public static void LinkRating(SKCanvas canvas, int count, SKRect plate)
    {
        if (count is < 1 or > 8) return;
        Plates.Fill(canvas, plate, 7, new SKColor(0x1E, 0x70, 0xB4), new SKColor(0x0A, 0x30, 0x62));
        Plates.Inlay(canvas, plate, 7, 1.6f);
        new FaceText(plate, new TextStyle { Font = "Narrow", Bold = true, Size = 26, Wraps = false,
            Anchor = TextAnchor.MiddleCenter }) { Text = $"LINK–{count}", Color = Rgba.White }.Paint(canvas);
    }

    /// <summary>Paints the stone that a level's number is cut into.</summary>
    public static void LevelStone(SKCanvas canvas, float x, float y, float radius, FrameKind kind)
    {
        var color = kind switch { FrameKind.Link => new SKColor(0x14, 0x5A, 0xA0), FrameKind.Xyz =>
            new SKColor(0x1E, 0x1C, 0x34), _ => new SKColor(0xB4, 0x3A, 0x1E) };
        var stone = new SKRect(x - radius, y - radius, x + radius, y + radius);
        Plates.Fill(canvas, stone, radius * 0.58f, Plates.Blend(color, SKColors.White, 0.4f), color, Plates.Blend(color, SKColors.Black, 0.5f));
        Plates.Inlay(canvas, stone, radius * 0.58f, 3.6f);
    }

    public static void ValuePlate(SKCanvas canvas, SKRect plate, string caption, SKColor color)
    {
        Plates.Fill(canvas, plate, 9, Plates.Blend(color, SKColors.Black, 0.3f).WithAlpha(235), Plates.Blend(color, SKColors.Black, 0.72f).WithAlpha(235));
        Plates.Inlay(canvas, plate, 9, 2.2f);
        new FaceText(new(plate.Left + 12, plate.Top, plate.Right, plate.Bottom), new TextStyle { Font = "Narrow",
            Bold = true, Size = 22, Wraps = false, Anchor = TextAnchor.MiddleLeft }) { Text = caption, Color = Rgba.Parse("#F6DFA8") }.Paint(canvas);
    }

    private static Texture Make(string name, Action<SKCanvas> paint) => Texture.Paint(name, 96, 96, canvas =>
    {
        canvas.Translate(48, 48);
        canvas.Scale(46);
        paint(canvas);
    });
}
