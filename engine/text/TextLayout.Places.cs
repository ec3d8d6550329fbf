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
            if (cell.EndsLine) return cell.Start;
            var width = WidthOf(cell);
            if (point.X < x + width) return cell.Start + (int)MathF.Round((point.X - x) / width * cell.Length);
            x += width;
        }
        return lines[line].Start + lines[line].Length;
    }

    /// <summary>The areas that a selection covers, one for each line it touches.</summary>
    public IEnumerable<Rect> AreasOf(int start, int length)
    {
        var end = start + length;
        for (var i = 0; i < lines.Count; i++)
        {
            var (from, to) = (Math.Max(start, lines[i].Start), Math.Min(end, lines[i].Start + lines[i].Length));
            if (from >= to) continue;
            var area = lines[i].Area;
            var left = WidthBefore(i, from);
            yield return new(area.X + left, area.Y, WidthBefore(i, to) - left, area.Height);
        }
    }

    private int LineOf(int index)
    {
        var line = lines.FindLastIndex(line => line.Start <= index);
        return Math.Max(0, line);
    }

    private float WidthBefore(int line, int index)
    {
        var x = 0f;
        foreach (var cell in CellsOf(line))
        {
            if (index < cell.Start + cell.Length) return x + WidthOf(cell) * Math.Max(0, index - cell.Start) / cell.Length;
            x += WidthOf(cell);
        }
        return x;
    }

    private IEnumerable<TextCell> CellsOf(int line)
    {
        for (var i = 0; i < fitted[line].CellCount; i++) yield return shaped.Cells[fitted[line].FirstCell + i];
    }
}
