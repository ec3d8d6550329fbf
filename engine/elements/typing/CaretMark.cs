using Corvane3.Engine.Drawing;
using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>Draws the selection and the caret of a text field over its text.</summary>
internal sealed class CaretMark : Graphic
{
    private const float Width = 2;

    public CaretMark()
    {
        CatchesPointer = false;
    }

    /// <summary>The selected areas, measured from the rectangle's lower left corner.</summary>
    public List<Rect> Selection { get; } = [];

    public Rect? Caret { get; set; }

    public Rgba SelectionTint { get; set; }

    public override void Draw(DrawList list)
    {
        var corner = Rect!.Area.Min;
        foreach (var area in Selection) list.Fill(area.Offset(corner), SelectionTint);
        if (Caret is not { } caret) return;
        list.Fill(new Rect(caret.X - Width / 2, caret.Y, Width, caret.Height).Offset(corner), SeenTint);
    }
}
