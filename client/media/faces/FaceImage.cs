using Corvane3.Engine.Drawing;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>A picture at its place on a card face.</summary>
public sealed class FaceImage(SKRect box)
{
    /// <summary>What is seen in a card where it has no picture.</summary>
    public static readonly SKColor Ground = new(0x14, 0x12, 0x1C);

    private static readonly SKPaint GroundPaint = new() { Color = Ground };

    public Texture? Texture { get; private set; }
    public bool Visible { get; set; }
    public SKRect Box { get; set; } = box;

    /// <summary>
    /// Fills the box and leaves out what is too high or too wide, in place of stretching. What shines through it is dark, and not what lies behind the card.
    /// </summary>
    public bool Covers { get; init; }

    /// <summary>Shows a picture, or nothing for null.</summary>
    public void Show(Texture? texture)
    {
        Texture = texture;
        Visible = texture != null;
    }

    public void Paint(SKCanvas canvas)
    {
        if (!Visible || Texture == null) return;
        if (Covers) canvas.DrawRect(Box, GroundPaint);
        var shown = Texture.HalvedTo(Box.Width, Box.Height); // else Skia makes smaller copies, which takes far longer than the rest of a face
        var isExact = shown.Width == Box.Width && shown.Height == Box.Height;
        canvas.DrawSprite(Covers ? Covering(shown) : new Sprite(shown), Box, isExact ? SKSamplingOptions.Default : new SKSamplingOptions(SKFilterMode.Linear));
    }

    /// <summary>The upper middle of the picture in the box's proportions.</summary>
    private Sprite Covering(Texture texture)
    {
        var (wide, high) = (Box.Width / texture.Width, Box.Height / texture.Height);
        var (shareX, shareY) = wide > high ? (1f, high / wide) : (wide / high, 1f);
        return new Sprite(texture, new Rect((1 - shareX) / 2, 1 - shareY, shareX, shareY));
    }
}
