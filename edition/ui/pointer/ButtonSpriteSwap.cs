/*
 * Drives one picture in two independent ways: entering and leaving change its sprite, pressing and
 * releasing change its tint. A press therefore keeps the hover sprite, and leaving does not touch
 * the tint.
 */
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Shows another picture while the pointer is over it.</summary>
public sealed class ButtonSpriteSwap : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    private static readonly Rgba Pressed = new(0.5f, 0.5f, 0.5f);

    public Picture? swap { get; set; }
    public Sprite? normalSprite { get; set; }
    public Sprite? hoverSprite { get; set; }
    public string hoverAudio { get; set; } = "";

    public void OnPointerEnter(PointerEvent e)
    {
        if (swap.Alive()) swap.Sprite = hoverSprite;
        // Runs even when there is no picture to swap.
        Sounds.PlaySE(hoverAudio);
    }

    public void OnPointerExit(PointerEvent e)
    {
        if (swap.Alive()) swap.Sprite = normalSprite;
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (swap.Alive()) swap.Tint = Pressed;
    }

    public void OnPointerUp(PointerEvent e)
    {
        // Release sets plain white, not the tint the picture had before the press.
        if (swap.Alive()) swap.Tint = Rgba.White;
    }
}
