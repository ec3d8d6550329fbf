using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Engine.Text;

public sealed partial class TextLayout
{
    private TextPicture? painted;
    private float paintedScale;
    private Rgba paintedColour;

    /// <summary>
    /// The text as a picture with so many pixels a unit, kept until it is asked for differently. Text of one colour is
    /// painted white and tinted, so that its colour can change for nothing. None when there is nothing to see.
    /// </summary>
    public TextPicture? Paint(float pixelsPerUnit, Rgba colour)
    {
        if (fitted.TrueForAll(line => line.Width <= 0)) return null;
        var ownColour = HasColours ? colour.WithAlpha(1) : Rgba.White;
        if (painted == null || paintedScale != pixelsPerUnit || paintedColour != ownColour)
        {
            painted = new TextPainter(shaped, this, pixelsPerUnit, ownColour).Paint();
            (paintedScale, paintedColour) = (pixelsPerUnit, ownColour);
        }
        return painted with { Tint = HasColours ? Rgba.White.WithAlpha(colour.A) : colour };
    }

    internal IReadOnlyList<FittedLine> Fitted => fitted;

    internal bool EndsWithDots => endsWithDots;

    private bool HasColours =>
        Style.Outline != null || Style.Shadow != null || Style.Glow != null
        || shaped.Spans.Any(span => span.Colour != null || span.Picture != null);
}
