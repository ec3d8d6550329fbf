namespace Corvane3.Engine.Text;

/// <summary>Fills lines of a given width from the first cell on.</summary>
internal sealed class LineFitter(ShapedText text, float size, float width)
{
    private readonly List<FittedLine> lines = [];

    public static List<FittedLine> Fit(ShapedText text, float size, float width)
    {
        var fitter = new LineFitter(text, size, width + 0.01f);
        fitter.Fit();
        return fitter.lines;
    }

    private void Fit()
    {
        var cells = text.Cells;
        int first = 0, mayEnd = -1;
        float x = 0;
        for (var i = 0; i < cells.Count; i++)
        {
            var cell = cells[i];
            var cellWidth = WidthOf(cell);
            while (!cell.IsBlank && x + cellWidth > width && i > first)
            {
                var breaksWord = mayEnd < first;
                var end = breaksWord ? i : mayEnd + 1;
                Add(first, end, breaksWord);
                first = end;
                x = 0;
                for (var moved = first; moved < i; moved++) x += WidthOf(cells[moved]);
            }
            x += cellWidth;
            if (cell.MayBreak) mayEnd = i;
            if (!cell.EndsLine) continue;
            Add(first, i + 1, false);
            first = i + 1;
            x = 0;
        }
        // A line end at the very end opens one more, empty line; so does no text at all.
        if (first < cells.Count || cells.Count == 0 || cells[^1].EndsLine) Add(first, cells.Count, false);
    }

    private void Add(int first, int end, bool breaksWord)
    {
        float x = 0, seen = 0, largest = 0;
        for (var i = first; i < end; i++)
        {
            var cell = text.Cells[i];
            x += WidthOf(cell);
            if (!cell.IsBlank) seen = x;
            largest = MathF.Max(largest, text.Spans[cell.Span].SizeIn(size));
        }
        lines.Add(new(first, end - first, seen, largest > 0 ? largest : size, breaksWord));
    }

    private float WidthOf(in TextCell cell) => cell.Width * text.Spans[cell.Span].SizeIn(size);
}
