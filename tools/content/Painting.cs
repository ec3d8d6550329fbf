using System.Globalization;
using SkiaSharp;

namespace Corvane3.Tools.Content;

/// <summary>
/// A small picture written as text, one shape a line from the back to the front: color, blur or "-", and the outline in
/// the words of SVG paths. Colors may run from top to bottom, as in "1b2a4a..6b4c5a"; eight digits begin with the opacity. The canvas is 512 by 512.
/// </summary>
internal static class Painting
{
    public const string Extension = ".painting";

    private const int Size = 512;
    private const int Quality = 90;

    public static byte[] Paint(string file, string text, List<ContentException> problems)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        surface.Canvas.Clear(SKColors.Black);
        foreach (var (source, line) in ContentText.Blocks(file, text).SelectMany(block => block))
        {
            if (!PaintShape(surface.Canvas, line)) problems.Add(source.Problem("expected a color, a blur or \"-\", and an outline"));
        }
        using var picture = surface.Snapshot();
        using var data = picture.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return data.ToArray();
    }

    private static bool PaintShape(SKCanvas canvas, string line)
    {
        if (line.Split(' ', 3) is not [var colors, var blur, var outline]) return false;
        using var path = SKPath.ParseSvgPathData(outline);
        if (path == null || Colors(colors) is not { } run) return false;

        using var paint = new SKPaint { IsAntialias = true };
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, path.Bounds.Top), new SKPoint(0, path.Bounds.Bottom), run, SKShaderTileMode.Clamp);
        paint.Shader = shader;
        using var soft = float.TryParse(blur, CultureInfo.InvariantCulture, out var radius) ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radius) : null;
        paint.MaskFilter = soft;
        canvas.DrawPath(path, paint);
        return blur == "-" || soft != null;
    }

    private static SKColor[]? Colors(string text)
    {
        var words = text.Split("..");
        return words.All(word => SKColor.TryParse(word, out _)) ? [SKColor.Parse(words[0]), SKColor.Parse(words[^1])] : null;
    }
}
