using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Engine.Text;

public sealed partial class TextLayout
{
    private IReadOnlyList<TextPicture>? painted;
    private float paintedScale;
    private Rgba paintedColor;

    /// <summary>Adds the text to what is drawn. Its box has its lower left corner at <paramref name="corner"/>.</summary>
    public void Draw(DrawList list, Vector2 corner, Rgba color, Material? material = null)
    {
        foreach (var picture in Paint(list.PixelsPerUnit, color, out var tint))
            list.Quad(picture.Area.Offset(corner), picture.Texture, Rect.Unit, tint, material);
    }

    /// <summary>
    /// The text as pictures with so many pixels a unit, kept until it is asked for differently. Text of one color is
    /// painted white and gets its color from the tint, so that changing it costs nothing.
    /// </summary>
    public IReadOnlyList<TextPicture> Paint(float pixelsPerUnit, Rgba color, out Rgba tint)
    {
        var hasColors = HasColors;
        tint = hasColors ? Rgba.White.WithAlpha(color.A) : color;
        var ownColor = hasColors ? color.WithAlpha(1) : Rgba.White;
        if (painted != null && paintedScale == pixelsPerUnit && paintedColor == ownColor) return painted;
        (paintedScale, paintedColor) = (pixelsPerUnit, ownColor);
        return painted = [.. TextPainter.Paint(shaped, this, pixelsPerUnit, ownColor)];
    }

    /// <summary>Paints the text onto a picture that is made without a scene: its box begins at the origin, a unit is a pixel.</summary>
    public void PaintOn(SKCanvas canvas, Rgba color) => TextPainter.PaintOn(canvas, shaped, this, color);

    internal IReadOnlyList<FittedLine> Fitted => fitted;

    public bool EndsWithDots => endsWithDots;

    private bool HasColors =>
        Style.Outline != null || Style.Shadow != null || Style.Glow != null
        || shaped.HasColoredLetters || shaped.Spans.Any(span => span.Color != null || span.Picture != null);
}
