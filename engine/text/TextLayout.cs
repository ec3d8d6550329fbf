using System.Numerics;

namespace Corvane3.Engine.Text;

/// <summary>
/// Text set into a box. All positions are in units from the box's lower left corner, y up.
/// It never changes; another box or style makes another layout, and <see cref="Within"/> does so without reading the text again.
/// </summary>
public sealed partial class TextLayout
{
    private const float Ascent = 0.95f, Descent = 0.25f, LineHeight = Ascent + Descent;

    private readonly ShapedText shaped;
    private readonly List<FittedLine> fitted;
    private readonly List<TextLine> lines = [];
    private readonly bool endsWithDots;

    private TextLayout(ShapedText shaped, TextStyle style, float width, float height)
    {
        this.shaped = shaped;
        Style = style;
        FontSize = LargestFitting(width, height);
        var lineWidth = Style.IsBalanced ? BalancedWidth(width) : width;
        fitted = FitLines(FontSize, lineWidth);
        IsCut = CutLines(lineWidth, height, out endsWithDots);
        if (!IsCut && !Style.IsTyped) LineFitter.JoinLastWords(shaped, FontSize, lineWidth, fitted);
        Size = new(fitted.Max(line => line.Width), fitted.Sum(HeightOf));
        Box = new(float.IsFinite(width) ? width : Size.X, float.IsFinite(height) ? height : Size.Y);
        PlaceLines();
    }

    /// <summary>Sets text into a box; infinite sides grow with the text.</summary>
    public static TextLayout Create(string text, TextStyle style, float width = float.PositiveInfinity, float height = float.PositiveInfinity) =>
        Create(text, style, width, height, FontLibrary.Shared);

    public static TextLayout Create(string text, TextStyle style, float width, float height, FontLibrary fonts) =>
        new(new ShapedText(text, style, fonts), style, width, height);

    public TextStyle Style { get; }

    /// <summary>What is seen, without mark-up. Indices of characters mean this text.</summary>
    public string Text => shaped.Text;

    /// <summary>The size in use, smaller than the style's where the text had to shrink.</summary>
    public float FontSize { get; }

    /// <summary>The room that the visible lines take.</summary>
    public Vector2 Size { get; }

    public Vector2 Box { get; }

    /// <summary>The visible lines.</summary>
    public IReadOnlyList<TextLine> Lines => lines;

    /// <summary>Whether some of the text is left out.</summary>
    public bool IsCut { get; }

    /// <summary>The same text in another box.</summary>
    public TextLayout Within(float width, float height) => new(shaped, Style, width, height);

    private float LargestFitting(float width, float height)
    {
        if (Style.MinSize <= 0 || Style.MinSize >= Style.Size || Holds(Style.Size)) return Style.Size;
        var (small, large) = (Style.MinSize, Style.Size);
        while (large - small > 0.5f)
        {
            var middle = (small + large) / 2;
            if (Holds(middle)) small = middle;
            else large = middle;
        }
        return small;

        bool Holds(float size)
        {
            var lines = FitLines(size, width);
            return lines.Sum(HeightOf) <= height + 0.01f && (Style.MaxLines == 0 || lines.Count <= Style.MaxLines)
                && lines.TrueForAll(line => line.Width <= width + 0.01f && !line.BreaksWord);
        }
    }

    /// <summary>
    /// The least width at which the text takes no more lines, so that no single word is left over for the last one.
    /// Chinese has no blanks but within names, so there a line ends behind a punctuation mark, if any width makes it do so.
    /// </summary>
    private float BalancedWidth(float width)
    {
        const float step = 8;
        var usual = FitLines(FontSize, width);
        if (usual.Count == 1 || !float.IsFinite(width)) return width;
        var (least, most) = ((int)(usual.Sum(line => line.Width) / usual.Count / step), (int)(width / step));
        var widths = Enumerable.Range(least, Math.Max(0, most - least + 1)).Select(steps => steps * step).Append(width)
            .Where(each => FitLines(FontSize, each).Count == usual.Count);
        return widths.Where(each => FitLines(FontSize, each).SkipLast(1).All(EndsWord)).Concat(widths).First();
    }

    private bool EndsWord(FittedLine line)
    {
        if (line.CellCount == 0) return true;
        var seen = Text.AsSpan(0, EndOf(line)).TrimEnd();
        return seen.Length == 0 || !char.IsLetterOrDigit(seen[^1]) || (seen.Length < EndOf(line) && !LineBreaks.IsIdeographic(seen[^1]));
    }

    private List<FittedLine> FitLines(float size, float width) =>
        LineFitter.Fit(shaped, size, Style.Wraps && Style.MaxLines != 1 ? width : float.PositiveInfinity);

    private float HeightOf(FittedLine line) => line.Size * LineHeight * Style.LineSpacing;

    /// <summary>Leaves out the lines that may not be seen, and shortens the last one for the dots.</summary>
    private bool CutLines(float width, float height, out bool dots)
    {
        dots = false;
        var room = Style.MaxLines > 0 ? Math.Min(Style.MaxLines, fitted.Count) : fitted.Count;
        if (Style.Overflow != TextOverflow.Overflow)
        {
            var used = 0f;
            for (var i = 0; i < room; i++)
            {
                used += HeightOf(fitted[i]);
                if (used > height + 0.5f && i > 0) room = i;
            }
        }
        var cut = room < fitted.Count;
        fitted.RemoveRange(room, fitted.Count - room);
        var showsDots = Style.Overflow == TextOverflow.Ellipsis || Style is { Overflow: TextOverflow.Overflow, Wraps: true, MaxLines: > 0 };
        if (!showsDots || (!cut && fitted[^1].Width <= width + 0.01f)) return cut;
        dots = true;
        fitted[^1] = Shorten(fitted[^1], width);
        return true;
    }

    private FittedLine Shorten(FittedLine line, float width)
    {
        var cells = shaped.Cells;
        if (line.CellCount == 0) return line;
        var sign = shaped.Ellipsis(cells[line.FirstCell].Span).Width * line.Size;
        var (x, count, seen) = (0f, 0, 0f);
        for (var i = 0; i < line.CellCount; i++)
        {
            var cell = cells[line.FirstCell + i];
            x += WidthOf(cell);
            if (x + sign > width + 0.01f) break;
            if (cell.IsBlank) continue;
            (count, seen) = (i + 1, x);
        }
        return line with { CellCount = count, Width = seen + sign };
    }

    private void PlaceLines()
    {
        var top = ((int)Style.Anchor / 3) switch
        {
            0 => Box.Y,
            1 => (Box.Y + Size.Y) / 2,
            _ => Size.Y,
        };
        foreach (var line in fitted)
        {
            var height = HeightOf(line);
            var left = (Box.X - line.Width) * ((int)Style.Anchor % 3) / 2;
            var start = line.CellCount > 0 ? shaped.Cells[line.FirstCell].Start : Text.Length;
            var length = line.CellCount > 0 ? EndOf(line) - start : 0;
            var spare = height - line.Size * LineHeight;
            lines.Add(new(start, length, new(left, top - height, line.Width, height), top - spare / 2 - line.Size * Ascent));
            top -= height;
        }
    }

    private int EndOf(FittedLine line)
    {
        var last = shaped.Cells[line.FirstCell + line.CellCount - 1];
        return last.Start + last.Length;
    }

    private float WidthOf(in TextCell cell) => cell.Width * shaped.Spans[cell.Span].SizeIn(FontSize);
}
