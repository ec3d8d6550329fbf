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

    /// <summary>Where a paragraph would end in a line of one word or ideograph, the one before it comes along. That takes no further line.</summary>
    public static void JoinLastWords(ShapedText text, float size, float width, List<FittedLine> lines)
    {
        var fitter = new LineFitter(text, size, width);
        for (var i = 1; i < lines.Count; i++)
        {
            var (above, last) = (lines[i - 1], lines[i]);
            var endsParagraph = i == lines.Count - 1 || fitter.EndsParagraph(last);
            if (!endsParagraph || last.CellCount == 0 || above.BreaksWord || fitter.EndsParagraph(above)) continue;
            if (fitter.LaterWords(last).Any()) continue;
            var isIdeograph = fitter.IsOneIdeograph(last);
            foreach (var start in isIdeograph ? fitter.LaterIdeographs(above) : fitter.LaterWords(above).Skip(1).TakeLast(1))
            {
                var (rest, joined) = (fitter.Measure(above.FirstCell, start, false), fitter.Measure(start, last.FirstCell + last.CellCount, false));
                if (joined.Width > width + 0.01f || joined.Size != last.Size || (isIdeograph && joined.Width > rest.Width)) continue;
                (lines[i - 1], lines[i]) = (rest, joined);
                break;
            }
        }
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

    private void Add(int first, int end, bool breaksWord) => lines.Add(Measure(first, end, breaksWord));

    private FittedLine Measure(int first, int end, bool breaksWord)
    {
        float x = 0, seen = 0, largest = 0;
        for (var i = first; i < end; i++)
        {
            var cell = text.Cells[i];
            x += WidthOf(cell);
            if (!cell.IsBlank) seen = x;
            largest = MathF.Max(largest, text.Spans[cell.Span].SizeIn(size));
        }
        return new(first, end - first, seen, largest > 0 ? largest : size, breaksWord);
    }

    private bool EndsParagraph(FittedLine line) => line.CellCount > 0 && text.Cells[line.FirstCell + line.CellCount - 1].EndsLine;

    /// <summary>The first cells of all words but the line's first. Only blanks part words.</summary>
    private IEnumerable<int> LaterWords(FittedLine line) =>
        Enumerable.Range(line.FirstCell, line.CellCount).Skip(1).Where(i => text.Cells[i - 1].IsBlank && !text.Cells[i].IsBlank);

    /// <summary>Where the line's last part behind a blank begins, as in a name of two parts, and then its last ideograph.</summary>
    private IEnumerable<int> LaterIdeographs(FittedLine line) => LaterWords(line).TakeLast(1).Concat(
        Enumerable.Range(line.FirstCell, line.CellCount).Skip(1).Where(i => text.Cells[i - 1].MayBreak && !text.Cells[i].IsBlank).TakeLast(1));

    /// <summary>Punctuation around it does not count.</summary>
    private bool IsOneIdeograph(FittedLine line)
    {
        var letters = text.Cells.Skip(line.FirstCell).Take(line.CellCount).Where(cell => char.IsLetterOrDigit(text.Text, cell.Start)).Take(2).ToArray();
        return letters is [var only] && LineBreaks.IsIdeographic(text.Text[only.Start]);
    }

    private float WidthOf(in TextCell cell) => cell.Width * text.Spans[cell.Span].SizeIn(size);
}
