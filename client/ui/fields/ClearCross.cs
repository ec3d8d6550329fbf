using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The cross at the end of a search field, there while the field has text. A click on it empties the field; keys and pad don't stop at it.</summary>
public sealed class ClearCross : Component, IFlat, IPointerClick
{
    private const float Weight = 1.2f;
    private const string Lines = "M8.5 8.5 L15.5 15.5 M15.5 8.5 L8.5 15.5";

    private Picture cross = null!;
    private TextInput field = null!;

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) field.Clear();
    }

    protected override void OnCreated()
    {
        field = Node.GetInParents<TextInput>()!;
        (Rect!.AnchorMin, Rect.AnchorMax, Rect.Pivot) = (Vector2.UnitX, Vector2.One, new(1, 0.5f));
        (Rect.AnchoredPosition, Rect.SizeDelta) = (Vector2.Zero, new(Node.Theme.Number("clearCross"), 0));
        cross = Node.GetOrAdd<Picture>();
        (cross.Texture, cross.KeepsAspect, cross.Tint) = (LineIcon.TextureOf(Lines, Weight), true, field.CaretTint);
    }

    protected override void OnFrame() => cross.Enabled = field.Text.Length > 0;
}
