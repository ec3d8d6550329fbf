using Corvane3.Engine.Text;
using Corvane3.Loop;
using SkiaSharp;

namespace Corvane3.Media;

/// <summary>A line or a block of text at its place on a card face.</summary>
public sealed class FaceText(SKRect box, TextStyle style)
{
    private const float Squeezed = 0.87f, BlankOfBracket = 0.42f;
    private const char FirstIdeograph = '\u2E80';

    public string Text { get; set; } = "";
    public bool Visible { get; set; } = true;
    public Rgba Color { get; set; } = Rgba.Black;
    public TextStyle Style { get; set; } = style;

    /// <summary>Squeezes or widens the letters; the place where they begin stays.</summary>
    public float ScaleX { get; set; } = 1;

    public SKRect Box { get; set; } = box;

    /// <summary>Text that would get smaller than this is set in narrower letters, which reads better.</summary>
    public float NarrowBelow { get; init; }

    /// <summary>How wide the text is in one line.</summary>
    public float NaturalWidth => Text == "" ? 0 : TextLayout.Create(Text, Style).Size.X;

    public void Paint(SKCanvas canvas)
    {
        if (!Visible || Text == "") return;
        var (layout, scale) = Fit();
        canvas.Save();
        canvas.Translate(Box.Left + OverhangOf(layout), Box.Top);
        canvas.Scale(scale, 1);
        layout.PaintOn(canvas, Color);
        canvas.Restore();
    }

    /// <summary>Begins the points of a list with the small round dot of the text font. The large one would come from the Chinese font.</summary>
    public static string WithSmallDots(string text) => text.Replace("● ", "●").Replace("●", "• ");

    private (TextLayout Layout, float Scale) Fit()
    {
        var text = WithSmallDots(Text);
        var layout = TextLayout.Create(text, Style, Box.Width / ScaleX, Box.Height);
        if (layout.FontSize >= NarrowBelow) return (layout, ScaleX);
        // Only Latin letters have a narrow font; others are squeezed.
        var scale = text.Any(letter => letter >= FirstIdeograph) ? ScaleX * Squeezed : ScaleX;
        return (TextLayout.Create(text, Style with { Font = "Narrow" }, Box.Width / scale, Box.Height), scale);
    }

    /// <summary>Returns how far a line hangs out. Full-width brackets have a blank half, without which the line is aligned.</summary>
    private float OverhangOf(TextLayout layout) => layout.FontSize * BlankOfBracket * Style.Anchor switch
    {
        TextAnchor.UpperLeft or TextAnchor.MiddleLeft when Text.StartsWith('【') => -1,
        TextAnchor.MiddleRight when Text.EndsWith('】') => 1,
        _ => 0,
    };
}
