namespace Corvane3.Engine.Text;

/// <summary>The cells of one line. Width leaves out blanks at the end; Size is the largest of the line.</summary>
internal readonly record struct FittedLine(int FirstCell, int CellCount, float Width, float Size, bool BreaksWord);
