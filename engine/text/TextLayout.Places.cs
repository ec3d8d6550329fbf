using System.Numerics;
using Corvane3.Engine.Drawing;

namespace Corvane3.Engine.Text;

public sealed partial class TextLayout
{
    /// <summary>What the link under the point means, or none.</summary>
    public string? LinkAt(Vector2 point)
    {
        for (var i = 0; i < lines.Count; i++)
        {
            if (!lines[i].Area.Contains(point)) continue;
            var x = lines[i].Area.X;
            foreach (var cell in CellsOf(i))
            {
                x += WidthOf(cell);
                if (point.X < x) return shaped.Spans[cell.Span].Link;
            }
        }
        return null;
    }

    /// <summary>Where a caret stands in front of the character: without width, as high as the line.</summary>
    public Rect CaretAt(int index)
    {
        var line = LineOf(index);
        var area = lines[line].Area;
        return new(area.X + WidthBefore(line, index), area.Y, 0, area.Height);
    }

    /// <summary>The place between two characters that is nearest to the point.</summary>
    public int IndexAt(Vector2 point)
    {
        var line = lines.FindIndex(line => point.Y >= line.Area.Bottom);
        if (line < 0) line = lines.Count - 1;
        var x = lines[line].Area.X;
        foreach (var cell in CellsOf(line))
        {
            if (cell.EndsLine && !shaped.IsBackward(cell.Start)) return cell.Start;
            var width = WidthOf(cell);
            if (point.X < x + width)
            {
                var part = (int)MathF.Round(MathF.Max(0, (point.X - x) / width) * cell.Length); // it may lie beside the line
                return cell.Start + (shaped.IsBackward(cell.Start) ? cell.Length - part : part);
            }
            x += width;
        }
        var isBackward = CellsOf(line) is [.., var outermost] && shaped.IsBackward(outermost.Start);
        return lines[line].Start + (isBackward ? 0 : lines[line].Length);
    }

    /// <summary>The areas that a selection covers: one for each line it touches, or more where the writing changes its direction.</summary>
    public IEnumerable<Rect> AreasOf(int start, int length)
    {
        var end = start + length;
        for (var i = 0; i < lines.Count; i++)
        {
            var (from, to) = (Math.Max(start, lines[i].Start), Math.Min(end, lines[i].Start + lines[i].Length));
            if (from >= to) continue;
            var area = lines[i].Area;
            foreach (var (left, right) in StretchesOf(i, from, to)) yield return new(area.X + left, area.Y, right - left, area.Height);
        }
    }

    private List<(float Left, float Right)> StretchesOf(int line, int from, int to)
    {
        var (x, stretches) = (0f, new List<(float Left, float Right)>());
        foreach (var cell in CellsOf(line))
        {
            var width = WidthOf(cell);
            var (first, end) = ((float)Math.Max(0, from - cell.Start) / cell.Length, (float)Math.Min(cell.Length, to - cell.Start) / cell.Length);
            if (shaped.IsBackward(cell.Start)) (first, end) = (1 - end, 1 - first);
            if (first < end)
            {
                var (left, right) = (x + width * first, x + width * end);
                if (stretches is [.., var before] && before.Right == left) stretches[^1] = (before.Left, right);
                else stretches.Add((left, right));
            }
            x += width;
        }
        return stretches;
    }

    private int LineOf(int index)
    {
        var line = lines.FindLastIndex(line => line.Start <= index);
        return Math.Max(0, line);
    }

    /// <summary>Returns how far from the line's left end the character begins, or the last one ends.</summary>
    private float WidthBefore(int line, int index)
    {
        if (fitted[line].CellCount == 0) return 0;
        var (x, last) = (0f, shaped.Cells[fitted[line].FirstCell + fitted[line].CellCount - 1]);
        index = Math.Clamp(index, shaped.Cells[fitted[line].FirstCell].Start, last.Start + last.Length);
        foreach (var cell in CellsOf(line))
        {
            var part = (float)(index - cell.Start) / cell.Length;
            if (part is >= 0 and < 1 || (part == 1 && cell.Start == last.Start)) return x + WidthOf(cell) * (shaped.IsBackward(cell.Start) ? 1 - part : part);
            x += WidthOf(cell);
        }
        return x;
    }

    private ReadOnlySpan<TextCell> CellsOf(int line) => shaped.CellsOf(fitted[line]);
}
