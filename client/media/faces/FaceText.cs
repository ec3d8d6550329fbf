using Corvane3.Engine.Text;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>A line or a block of text at its place on a card face.</summary>
public sealed class FaceText(SKRect box, TextStyle style)
{
    public string Text { get; set; } = "";
    public bool Visible { get; set; } = true;
    public Rgba Colour { get; set; } = Rgba.Black;
    public TextStyle Style { get; set; } = style;

    /// <summary>Squeezes or widens the letters; the place where they begin stays.</summary>
    public float ScaleX { get; set; } = 1;

    public SKRect Box { get; set; } = box;

    /// <summary>How wide the text is in one line.</summary>
    public float NaturalWidth => Text == "" ? 0 : TextLayout.Create(Text, Style).Size.X;

    public void Paint(SKCanvas canvas)
    {
        if (!Visible || Text == "") return;
        canvas.Save();
        canvas.Translate(Box.Left, Box.Top);
        canvas.Scale(ScaleX, 1);
        // The small round dot of the text font; the large one would come from the Chinese font.
        TextLayout.Create(Text.Replace("● ", "●").Replace("●", "• "), Style, Box.Width / ScaleX, Box.Height).PaintOn(canvas, Colour);
        canvas.Restore();
    }
}
