using Corvane3.Engine.Drawing;

namespace Corvane3.Engine.Text;

/// <summary>One line as it is shown.</summary>
/// <param name="Start">Its first character in the visible text.</param>
/// <param name="Length">The number of characters, with blanks and the line end behind it.</param>
/// <param name="Area">The area from the lower left corner of the box, y up.</param>
/// <param name="Baseline">The height on which the letters stand.</param>
public readonly record struct TextLine(int Start, int Length, Rect Area, float Baseline);
