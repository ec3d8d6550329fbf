using System.Text;

namespace Corvane3.Engine.Text;

/// <summary>
/// Finds the stretches that are read from right to left, such as Hebrew and Arabic, in the manner of the Unicode bidirectional algorithm,
/// without its marks for embedding.
/// </summary>
internal static class ReadingOrder
{
    private enum Kind { Neutral, Left, Right, Number }

    /// <summary>Returns the level of every character: odd ones run to the left. Null if the whole text runs to the right.</summary>
    public static byte[]? LevelsOf(string text)
    {
        if (!text.AsSpan().ContainsAnyInRange('\u0590', '\uFFFE') || !text.EnumerateRunes().Any(rune => KindOf(rune) == Kind.Right)) return null;
        var levels = new byte[text.Length];
        for (var start = 0; start < text.Length;)
        {
            var end = text.IndexOf('\n', start) is >= 0 and var found ? found + 1 : text.Length;
            FillParagraph(text.AsSpan(start, end - start), levels.AsSpan(start, end - start));
            start = end;
        }
        return levels;
    }

    /// <summary>Puts the cells of a line into the order in which they stand from left to right.</summary>
    public static void Arrange(Span<TextCell> cells, byte[] levels)
    {
        // Blanks take no room at the end of a line, which here may be its left end.
        for (var last = cells.Length - 1; last >= 0 && cells[last].IsBlank && levels[cells[last].Start] > 0; last--)
            cells[last] = cells[last] with { Width = 0 };
        var highest = 0;
        foreach (var cell in cells) highest = Math.Max(highest, levels[cell.Start]);
        for (var level = highest; level > 0; level--)
        {
            for (var start = 0; start < cells.Length; start++)
            {
                var end = start;
                while (end < cells.Length && levels[cells[end].Start] >= level) end++;
                if (end == start) continue;
                cells[start..end].Reverse();
                start = end;
            }
        }
    }

    private static void FillParagraph(ReadOnlySpan<char> text, Span<byte> levels)
    {
        var ground = GroundOf(text);
        var (before, undecided, at) = (ground, 0, 0);
        foreach (var rune in text.EnumerateRunes())
        {
            var kind = KindOf(rune);
            var end = at + rune.Utf16SequenceLength;
            if (kind != Kind.Neutral)
            {
                var side = kind == Kind.Number ? before : kind;
                levels[undecided..at].Fill(LevelOf(side == before ? side : ground, ground));
                levels[at..end].Fill(kind == Kind.Number && side == Kind.Right ? (byte)2 : LevelOf(side, ground));
                (before, undecided) = (side, end);
            }
            at = end;
        }
        levels[undecided..].Fill(LevelOf(ground, ground));
    }

    /// <summary>The first letter decides which way a paragraph runs.</summary>
    private static Kind GroundOf(ReadOnlySpan<char> text)
    {
        foreach (var rune in text.EnumerateRunes())
            if (KindOf(rune) is (Kind.Left or Kind.Right) and var kind) return kind;
        return Kind.Left;
    }

    private static byte LevelOf(Kind side, Kind ground) => side == Kind.Right ? (byte)1 : ground == Kind.Right ? (byte)2 : (byte)0;

    private static Kind KindOf(Rune rune) => rune.Value switch
    {
        _ when Rune.IsDigit(rune) => Kind.Number,
        (>= 0x590 and < 0x900) or 0x200F or (>= 0xFB1D and < 0xFE00) or (>= 0xFE70 and < 0xFEFF) => Kind.Right,
        (>= 0x10800 and < 0x11000) or (>= 0x1E800 and < 0x1F000) => Kind.Right,
        _ => Rune.IsLetter(rune) ? Kind.Left : Kind.Neutral,
    };
}
