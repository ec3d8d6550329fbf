using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;

namespace Corvane3.Engine.Text;

/// <summary>Text with its letters chosen and measured, in fractions of the size: it can be fitted into any box at any size.</summary>
internal sealed class ShapedText
{
    private static readonly Feature[] Usual = [Feature.Parse("kern"), Feature.Parse("liga")];
    private static readonly Feature[] Apart = [Feature.Parse("kern"), Feature.Parse("-liga")];
    private static readonly Feature[] Numbers = [Feature.Parse("kern"), Feature.Parse("tnum")];
    private const float TabWidth = 2;

    /// <summary>
    /// Every letter is measured, also where the box has room for ten, and a server or a pack can give a name of millions. The game's longest texts are reports
    /// on hundreds of imported files.
    /// </summary>
    private const int MaxLength = 50_000;

    /// <summary>
    /// How many different letters of a text may need a search through all fonts of the system, which takes milliseconds each. The languages that the game's own
    /// fonts lack have fewer.
    /// </summary>
    private const int MaxSearched = 300;

    private const string Box = "□";

    private readonly FontFamily[] families;
    private readonly TextStyle style;
    private readonly List<TextGlyph> glyphs = [];
    private readonly List<TextCell> cells = [];
    private readonly byte[]? levels;
    private HashSet<int>? searched;

    public ShapedText(string source, TextStyle style, FontLibrary fonts)
    {
        this.style = style;
        families = fonts.FamiliesOf(style);
        if (source.Length > MaxLength && !style.IsTyped) source = source[..MaxLength];
        (Text, Spans) = Markup.Read(source, style.IsPlain, fonts);
        levels = ReadingOrder.LevelsOf(Text);
        for (var span = 0; span < Spans.Count; span++) Shape(span);
    }

    public string Text { get; }
    public IReadOnlyList<TextSpan> Spans { get; }

    /// <summary>In the order in which they are read.</summary>
    public IReadOnlyList<TextCell> Cells => cells;

    public IReadOnlyList<TextGlyph> Glyphs => glyphs;

    /// <summary>Some letters are pictures with colors of their own.</summary>
    public bool HasColoredLetters { get; private set; }

    /// <summary>The cells of a line as they stand from left to right.</summary>
    public ReadOnlySpan<TextCell> CellsOf(FittedLine line)
    {
        var read = CollectionsMarshal.AsSpan(cells).Slice(line.FirstCell, line.CellCount);
        if (levels is null) return read;
        var seen = read.ToArray();
        ReadingOrder.Arrange(seen, levels);
        return seen;
    }

    /// <summary>Whether the text there is read from right to left.</summary>
    public bool IsBackward(int index) => levels?[index] % 2 == 1;

    /// <summary>The sign for text that was cut off, to be set behind the given cell.</summary>
    public (FontFace Face, List<TextGlyph> Glyphs, float Width) Ellipsis(int span)
    {
        var face = families[0].Face(style.Bold || Spans[span].Bold);
        var dots = new List<TextGlyph>();
        face.Shape("…", 0, 1, Usual, dots);
        return (face, dots, dots.Sum(glyph => glyph.Advance));
    }

    private void Shape(int span)
    {
        var (start, end) = (Spans[span].Start, Spans[span].Start + Spans[span].Length);
        var bold = style.Bold || Spans[span].Bold;
        while (start < end)
        {
            if (Spans[span].Picture is { } picture)
            {
                AddCell(start, 1, picture.Width / MathF.Max(1, picture.Height), span, null, 0, 0);
                return;
            }
            if (Text[start] is '\n' or '\t')
            {
                AddCell(start, 1, Text[start] == '\t' ? TabWidth : 0, span, null, 0, 0);
                start++;
                continue;
            }
            var face = FaceAt(start, bold, null);
            var next = start;
            do next += char.IsSurrogatePair(Text, next) ? 2 : 1;
            while (next < end && Text[next] is not ('\n' or '\t') && IsBackward(next) == IsBackward(start) && FaceAt(next, bold, face) == face);
            if (face is null) AddBoxes(start, next, span, bold);
            else ShapeRun(start, next, span, face);
            start = next;
        }
    }

    /// <summary>
    /// Signs that Latin and Chinese share, such as quotation marks, follow what stands before them, and so does what is never seen.
    /// Null if there is no font for the character.
    /// </summary>
    private FontFace? FaceAt(int index, bool bold, FontFace? before)
    {
        var character = CharacterAt(index);
        var own = families[0].Face(bold);
        if (Characters.IsUnseen(character)) return before ?? own;
        var behind = index + (character > char.MaxValue ? 2 : 1);
        var isEmoji = Characters.IsEmoji(character) || (behind < Text.Length && Text[behind] == Characters.EmojiMark);
        if (isEmoji && FromSystem(character, bold, isEmoji) is { IsColored: true } colored) return colored;
        if (before is { IsColored: true } && character == Characters.Keycap && before.Has(character)) return before;
        if (before != null && before != own && IsShared(character) && before.Has(character)) return before;
        foreach (var family in families)
        {
            if (family.Regular.Has(character)) return family.Face(bold);
        }
        return before?.Has(character) == true ? before : FromSystem(character, bold, isEmoji);
    }

    private FontFace? FromSystem(int character, bool bold, bool isEmoji)
    {
        searched ??= [];
        if (searched.Count == MaxSearched && !searched.Contains(character)) return null;
        searched.Add(character);
        return SystemFonts.Find(character, bold, isEmoji);
    }

    private static bool IsShared(int character) => character is >= 0x2014 and <= 0x2026 or 0xB7;

    private void ShapeRun(int start, int end, int span, FontFace face)
    {
        HasColoredLetters |= face.IsColored;
        var first = glyphs.Count;
        var features = style.Font == "Narrow" ? Numbers : style.CharacterSpacing != 0 ? Apart : Usual;
        var isBackward = IsBackward(start);
        face.Shape(Text, start, end - start, features, glyphs, isBackward);
        List<(int Cluster, int First, int Count, float Width)> clusters = [];
        for (var glyph = first; glyph < glyphs.Count;)
        {
            var (cluster, from, width) = (glyphs[glyph].Cluster, glyph, 0f);
            while (glyph < glyphs.Count && glyphs[glyph].Cluster == cluster) width += glyphs[glyph++].Advance;
            clusters.Add((cluster, from, glyph - from, width));
        }
        if (isBackward) clusters.Reverse();
        foreach (var (i, (cluster, from, count, width)) in clusters.Index())
        {
            var behind = i + 1 < clusters.Count ? clusters[i + 1].Cluster : end;
            AddCell(cluster, behind - cluster, width + style.CharacterSpacing / 100, span, face, from, count);
        }
    }

    /// <summary>Shows that there is something that no font has.</summary>
    private void AddBoxes(int start, int end, int span, bool bold)
    {
        var face = (Array.Find(families, family => family.Regular.Has(Box[0])) ?? families[0]).Face(bold);
        while (start < end)
        {
            var (length, first) = (StringInfo.GetNextTextElementLength(Text.AsSpan(start, end - start)), glyphs.Count);
            face.Shape(Box, 0, Box.Length, Usual, glyphs);
            AddCell(start, length, glyphs[first].Advance, span, face, first, glyphs.Count - first);
            start += length;
        }
    }

    private void AddCell(int start, int length, float width, int span, FontFace? face, int firstGlyph, int glyphCount)
    {
        var end = start + length;
        var last = char.IsLowSurrogate(Text[end - 1]) && end - 2 >= start ? end - 2 : end - 1;
        var mayBreak = end < Text.Length && LineBreaks.Between(CharacterAt(last), CharacterAt(end)) && !(style.IsBalanced && IsInName(end));
        cells.Add(new(start, length, width, span, face, firstGlyph, glyphCount,
            LineBreaks.IsBlank(CharacterAt(start)), Text[start] == '\n', mayBreak));
    }

    /// <summary>Whether the text there stands in Chinese quotation marks, as the names of cards do.</summary>
    private bool IsInName(int index) => Text.AsSpan(0, index).LastIndexOfAny('「', '」') is >= 0 and var mark && Text[mark] == '「';

    private int CharacterAt(int index) => Rune.TryGetRuneAt(Text, index, out var rune) ? rune.Value : Text[index];
}
