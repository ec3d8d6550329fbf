using Corvane3.Engine.Text;

namespace Corvane3.Engine.Layout;

public static class Alignments
{
    /// <summary>How much of the spare room lies before the content, from the left or from the top: 0, a half or 1.</summary>
    public static float Part(this TextAnchor alignment, Axis axis) =>
        (axis == Axis.Horizontal ? (int)alignment % 3 : (int)alignment / 3) * 0.5f;
}
