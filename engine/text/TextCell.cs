namespace Corvane3.Engine.Text;

/// <summary>The smallest stretch of text that stays whole: a letter with its marks, a ligature, a picture.</summary>
/// <param name="Start">Its first character in the visible text.</param>
/// <param name="Width">The width as a fraction of its span's size.</param>
/// <param name="Face">Null for pictures, blanks without a glyph and line ends.</param>
/// <param name="EndsLine">A line must end behind it.</param>
/// <param name="MayBreak">A line may end behind it.</param>
internal readonly record struct TextCell(
    int Start, int Length, float Width, int Span, FontFace? Face, int FirstGlyph, int GlyphCount, bool IsBlank, bool EndsLine, bool MayBreak);
