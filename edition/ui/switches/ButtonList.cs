using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>One button of several of which one is selected, and shows its panel.</summary>
public class ButtonList : Component, IPointerEnter, IPointerExit, IPointerClick, IPointerDown, IPointerUp
{
    private Rgba textColor;

    public Sprite? normalSprite { get; set; }
    public Sprite? hoverSprite { get; set; }
    public Sprite? selectedSprite { get; set; }
    public ScrollArea? scrollRect { get; set; }
    public Label? text { get; set; }
    public bool selected { get; set; }
    public float pressColor { get; set; } = 0.5f;

    public void OnPointerEnter(PointerEvent e)
    {
        if (!selected) Show(hoverSprite);
    }

    public void OnPointerExit(PointerEvent e)
    {
        if (!selected) Show(normalSprite);
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (!selected) SelectThis();
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button == MouseButton.Left && !selected && text.Alive())
            text.Tint = new Rgba(textColor.R * pressColor, textColor.G * pressColor, textColor.B * pressColor);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (e.Button == MouseButton.Left && !selected && text.Alive()) text.Tint = textColor;
    }

    public virtual void SelectThis()
    {
        selected = true;
        Show(selectedSprite);
        if (text.Alive()) text.Tint = Rgba.Black;
        if (scrollRect.Alive())
        {
            scrollRect.Node.Active = true;
            scrollRect.Position = new Vector2(0, 1);
        }
        foreach (var other in Node.Parent?.GetInChildren<ButtonList>(inactive: true).ToList() ?? [])
            if (other != this) other.UnselectThis();
    }

    public void UnselectThis()
    {
        selected = false;
        Show(normalSprite);
        if (text.Alive()) text.Tint = Rgba.White;
        if (scrollRect.Alive()) scrollRect.Node.Active = false;
    }

    protected override void OnCreated() => textColor = text?.Tint ?? Rgba.White;

    private void Show(Sprite? sprite)
    {
        if (Node.Get<Picture>() is { } picture) picture.Sprite = sprite;
    }
}
