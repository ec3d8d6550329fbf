using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>An on/off button of pictures. The button's selected and disabled pictures are those of the state "on".</summary>
public class Toggle : Component, IPointerClick, IPointerDown, IPointerUp
{
    private readonly PressedColors pressed = new();
    private Sprite? normalSprite, hoverSprite, normalSprite2, hoverSprite2;
    private Rgba labelOffColor, iconOffColor;
    private bool areLooksTaken;

    public bool switchOn { get; set; }
    public Label? label { get; set; }
    public Picture? icon { get; set; }
    public Rgba labelOnColor { get; set; } = Rgba.White;
    public Rgba iconOnColor { get; set; } = Rgba.White;
    public float pressColor { get; set; } = 0.5f;

    public void OnPointerClick(PointerEvent e)
    {
        if (switchOn) OnClickOff();
        else OnClickOn();
    }

    public void OnPointerDown(PointerEvent e) => pressed.Darken(pressColor, Node.Get<Picture>(), label, icon);

    public void OnPointerUp(PointerEvent e) => pressed.GiveBack();

    public virtual void OnClickOn()
    {
        Sounds.PlaySE("SE_MENU_S_DECIDE_01");
        SwitchOn();
    }

    public virtual void OnClickOff()
    {
        Sounds.PlaySE("SE_MENU_S_DECIDE_02");
        SwitchOff();
    }

    public virtual void SwitchOn() => SwitchOnWithoutAction();

    public virtual void SwitchOff() => SwitchOffWithoutAction();

    public void SwitchOnWithoutAction()
    {
        TakeLooks();
        Show(true, normalSprite2, hoverSprite2, labelOnColor, iconOnColor);
    }

    public void SwitchOffWithoutAction()
    {
        TakeLooks();
        Show(false, normalSprite, hoverSprite, labelOffColor, iconOffColor);
    }

    protected override void OnCreated() => TakeLooks();

    /// <summary>Stores the original looks, once. The toggle may be switched before it was ever shown.</summary>
    private void TakeLooks()
    {
        if (areLooksTaken) return;
        areLooksTaken = true;
        normalSprite = Node.Get<Picture>()?.Sprite;
        if (Node.Get<Button>()?.Sprites is { } sprites) (hoverSprite, normalSprite2, hoverSprite2) = (sprites.Highlighted, sprites.Selected, sprites.Disabled);
        labelOffColor = label?.Tint ?? Rgba.White;
        iconOffColor = icon?.Tint ?? Rgba.White;
    }

    private void Show(bool on, Sprite? picture, Sprite? hover, Rgba caption, Rgba sign)
    {
        switchOn = on;
        SpriteButton.Show(Node, picture, hover);
        if (label.Alive()) label.Tint = caption;
        if (icon.Alive()) icon.Tint = sign;
    }
}
