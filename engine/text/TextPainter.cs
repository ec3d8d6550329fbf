using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Engine.Text;

/// <summary>Paints some lines of a layout, when they are seen for the first time.</summary>
internal sealed class TextPainter(ShapedText text, TextLayout layout, float scale, Rgba color)
{
    private const int HighestPicture = 1000, WidestPicture = 8192, WidestLine = 100 * WidestPicture;

    private readonly List<(SKTextBlob Letters, SKColor Color, bool IsColored)> runs = [];
    private readonly List<(Sprite Picture, SKRect Area)> pictures = [];

    /// <summary>One picture for a usual text; a long one is divided, so that only what is in sight has to be painted.</summary>
    public static IEnumerable<TextPicture> Paint(ShapedText text, TextLayout layout, float scale, Rgba color)
    {
        for (var first = 0; first < layout.Lines.Count;)
        {
            var top = layout.Lines[first].Area.Top;
            var end = first + 1;
            while (end < layout.Lines.Count && (top - layout.Lines[end].Area.Bottom) * scale < HighestPicture) end++;
            foreach (var picture in Paint(text, layout, scale, color, first, end)) yield return picture;
            first = end;
        }
    }

    public static void PaintOn(SKCanvas canvas, ShapedText text, TextLayout layout, Rgba color) =>
        new TextPainter(text, layout, 1, color).Paint(canvas, 0, layout.Lines.Count, 0, (int)MathF.Round(layout.Box.Y));

    private static IEnumerable<TextPicture> Paint(ShapedText text, TextLayout layout, float scale, Rgba color, int first, int end)
    {
        var lines = layout.Lines.Take(first..end).Where(line => line.Area.Width > 0).ToList();
        if (lines.Count == 0) yield break;
        var area = lines.Select(line => line.Area).Aggregate((all, next) => all.Union(next));
        var (start, bottom, last, top) = PixelsAround(area, layout, scale);
        for (var next = start; next < last; next += WidestPicture)
        {
            var (left, right) = (next, Math.Min(last, next + WidestPicture));
            var texture = Texture.PaintLater(layout.Text, right - left, top - bottom, canvas =>
                new TextPainter(text, layout, scale, color).Paint(canvas, first, end, left, top));
            texture.KeepsPixels = true;
            yield return new(texture, Rect.FromEdges(left / scale, bottom / scale, right / scale, top / scale));
        }
    }

    /// <summary>Returns the whole pixels around an area, with room for what hangs over: accents, slants, outlines and shadows.</summary>
    private static (int Left, int Bottom, int Right, int Top) PixelsAround(Rect area, TextLayout layout, float scale)
    {
        var style = layout.Style;
        area = area.Grow(layout.FontSize * 0.12f + (style.Outline?.Width ?? 0));
        foreach (var shadow in new[] { style.Shadow, style.Glow })
        {
            if (shadow is { } cast) area = area.Union(area.Offset(cast.Offset).Grow(cast.Blur * 1.5f));
        }
        var left = (int)MathF.Floor(area.Left * scale);
        return (left, (int)MathF.Floor(area.Bottom * scale),
            Math.Min((int)MathF.Ceiling(area.Right * scale), left + WidestLine), (int)MathF.Ceiling(area.Top * scale));
    }

    private void Paint(SKCanvas canvas, int first, int end, int left, int top)
    {
        for (var line = first; line < end; line++) Place(line, left, top);
        Paint(canvas);
        foreach (var run in runs) run.Letters.Dispose();
    }

    private void Place(int line, int left, int top)
    {
        var fitted = layout.Fitted[line];
        var x = layout.Lines[line].Area.X * scale - left;
        // Letters stand on whole pixels, or their feet would blur.
        var baseline = MathF.Round(top - layout.Lines[line].Baseline * scale);
        var cells = text.CellsOf(fitted);
        for (var i = 0; i < cells.Length;)
        {
            var (from, startX) = (i, x);
            var first = cells[i];
            var size = text.Spans[first.Span].SizeIn(layout.FontSize) * scale;
            while (i < cells.Length && cells[i].Span == first.Span && cells[i].Face == first.Face) x += cells[i++].Width * size;
            if (text.Spans[first.Span].Picture is { } picture) pictures.Add((picture, SKRect.Create(startX, baseline - size * 0.85f, x - startX, size)));
            else if (first.Face != null) AddRun(cells[from..i], startX, baseline, size);
        }
        if (layout.EndsWithDots && line == layout.Lines.Count - 1 && text.Cells.Count > 0) AddDots(fitted, x, baseline);
    }

    private void AddRun(ReadOnlySpan<TextCell> cells, float x, float baseline, float size)
    {
        var glyphs = new List<TextGlyph>();
        var places = new List<SKPoint>();
        foreach (var cell in cells)
        {
            var pen = x;
            for (var g = cell.FirstGlyph; g < cell.FirstGlyph + cell.GlyphCount; g++)
            {
                var glyph = text.Glyphs[g];
                glyphs.Add(glyph);
                places.Add(new(pen + glyph.X * size, baseline - glyph.Y * size));
                pen += glyph.Advance * size;
            }
            x += cell.Width * size;
        }
        AddLetters(cells[0].Face!, glyphs, places, size, text.Spans[cells[0].Span]);
    }

    private void AddDots(FittedLine line, float x, float baseline)
    {
        var span = text.Cells[Math.Min(line.FirstCell, text.Cells.Count - 1)].Span;
        var (face, glyphs, _) = text.Ellipsis(span);
        AddLetters(face, glyphs, [new(x, baseline)], line.Size * scale, text.Spans[span]);
    }

    private void AddLetters(FontFace face, List<TextGlyph> glyphs, List<SKPoint> places, float size, TextSpan span)
    {
        using var font = face.At(size, span.Italic);
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun([.. glyphs.Select(glyph => glyph.Id)], font, [.. places]);
        if (builder.Build() is { } letters) runs.Add((letters, (span.Color ?? color).ToSkia(), face.IsColored));
    }

    private void Paint(SKCanvas canvas)
    {
        var style = layout.Style;
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
        if (style.Glow is { } glow) PaintShadow(canvas, paint, glow);
        if (style.Shadow is { } shadow) PaintShadow(canvas, paint, shadow);
        if (style.Outline is { } outline)
        {
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = outline.Width * 2 * scale;
            PaintShapes(canvas, paint, outline.Color);
            paint.Style = SKPaintStyle.Fill;
        }
        foreach (var (letters, own, _) in runs) Paint(canvas, paint, letters, own);
        foreach (var (picture, area) in pictures) canvas.DrawSprite(picture, area);
    }

    private void PaintShadow(SKCanvas canvas, SKPaint paint, TextShadow shadow)
    {
        using var blur = shadow.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shadow.Blur * scale / 2) : null;
        paint.MaskFilter = blur;
        if (layout.Style.Outline is { } outline)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = outline.Width * 2 * scale;
        }
        canvas.Save();
        canvas.Translate(shadow.Offset.X * scale, -shadow.Offset.Y * scale);
        PaintShapes(canvas, paint, shadow.Color);
        canvas.Restore();
        paint.MaskFilter = null;
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>Paints the letters in one color. Those that are pictures would only appear twice.</summary>
    private void PaintShapes(SKCanvas canvas, SKPaint paint, Rgba color)
    {
        foreach (var (letters, _, isColored) in runs)
            if (!isColored) Paint(canvas, paint, letters, color.ToSkia());
    }

    private static void Paint(SKCanvas canvas, SKPaint paint, SKTextBlob letters, SKColor color)
    {
        paint.Color = color;
        canvas.DrawText(letters, 0, 0, paint);
    }
}
