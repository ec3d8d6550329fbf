using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A button that is on or off, with a part for each state.</summary>
public sealed class ButtonSwitch : Component, IPointerClick, IPointerDown, IPointerUp
{
    private const float PressLight = 0.5f;
    private readonly PressedColors pressed = new();
    private Sprite? normalSprite, hoverSprite, selectedSprite;

    public bool switchOn { get; set; }
    public Node? onObj { get; set; }
    public Node? offObj { get; set; }
    public Label? text { get; set; }
    public Rgba textOnColor { get; set; } = Rgba.Black;
    public Rgba textOffColor { get; set; } = Rgba.White;
    public Action? onAction { get; set; }
    public Action? offAction { get; set; }

    public void OnPointerClick(PointerEvent e)
    {
        if (switchOn) OnSwitchOff();
        else OnSwitchOn();
    }

    public void OnPointerDown(PointerEvent e) => pressed.Darken(PressLight,
        Node.Get<Picture>(), onObj?.Get<Picture>(), onObj?.Get<Label>(), offObj?.Get<Picture>(), offObj?.Get<Label>());

    public void OnPointerUp(PointerEvent e) => pressed.GiveBack();

    public void OnSwitchOn()
    {
        Show(true, selectedSprite, selectedSprite, textOnColor);
        onAction?.Invoke();
    }

    public void OnSwitchOff()
    {
        Show(false, normalSprite, hoverSprite, textOffColor);
        offAction?.Invoke();
    }

    protected override void OnFirstFrame()
    {
        normalSprite = Node.Get<Picture>()?.Sprite;
        (hoverSprite, selectedSprite) = (Node.Get<Button>()?.Sprites.Highlighted, Node.Get<Button>()?.Sprites.Selected);
        if (onObj.Alive()) onObj.Active = false;
    }

    private void Show(bool on, Sprite? picture, Sprite? hover, Rgba caption)
    {
        switchOn = on;
        if (onObj.Alive()) onObj.Active = on;
        if (offObj.Alive()) offObj.Active = !on;
        SpriteButton.Show(Node, picture, hover);
        if (text.Alive()) text.Tint = caption;
    }
}
