using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Engine.Text;

public sealed partial class TextLayout
{
    private IReadOnlyList<TextPicture>? painted;
    private float paintedScale;
    private Rgba paintedColour;

    /// <summary>
    /// The text as pictures with so many pixels a unit, kept until it is asked for differently. Text of one colour is
    /// painted white and gets its colour from the tint, so that changing it costs nothing.
    /// </summary>
    public IReadOnlyList<TextPicture> Paint(float pixelsPerUnit, Rgba colour, out Rgba tint)
    {
        var hasColours = HasColours;
        tint = hasColours ? Rgba.White.WithAlpha(colour.A) : colour;
        var ownColour = hasColours ? colour.WithAlpha(1) : Rgba.White;
        if (painted != null && paintedScale == pixelsPerUnit && paintedColour == ownColour) return painted;
        (paintedScale, paintedColour) = (pixelsPerUnit, ownColour);
        return painted = [.. TextPainter.Paint(shaped, this, pixelsPerUnit, ownColour)];
    }

    /// <summary>Paints the text onto a picture that is made without a scene: its box begins at the origin, a unit is a pixel.</summary>
    public void PaintOn(SKCanvas canvas, Rgba colour) => TextPainter.PaintOn(canvas, shaped, this, colour);

    internal IReadOnlyList<FittedLine> Fitted => fitted;

    internal bool EndsWithDots => endsWithDots;

    private bool HasColours =>
        Style.Outline != null || Style.Shadow != null || Style.Glow != null
        || shaped.Spans.Any(span => span.Colour != null || span.Picture != null);
}
