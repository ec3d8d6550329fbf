using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A tab of a bar of three. Selected, it shows its caption beside its icon.</summary>
public sealed class Tab : Component, IFlat, IPointerClick, IPointerDown, IPointerUp
{
    private const float Height = 56, BarPadding = 10, CaptionRoom = 110, CaptionStart = 60, MinForCaption = 100;
    private readonly PressedColors pressed = new();
    private Sprite? normalSprite, hoverSprite, selectedSprite;

    /// <summary>1 is the left one, 2 the middle, 3 the right.</summary>
    public int id { get; set; }

    public bool selected { get; set; }
    public Picture? icon { get; set; }
    public Label? text { get; set; }
    public Rgba iconOffColor { get; set; } = Rgba.White;
    public Rgba iconOnColor { get; set; } = Rgba.Black;
    public Rgba textOffColor { get; set; } = Rgba.Clear;
    public Rgba textOnColor { get; set; } = Rgba.Black;
    public float pressColor { get; set; } = 0.5f;
    public Action? onSelected { get; set; }

    private Tabs? Bar => Node.Parent?.Get<Tabs>();

    public void OnPointerClick(PointerEvent e)
    {
        Sounds.PlaySE("SE_MENU_SELECT_01");
        if (!selected) TabThis();
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) pressed.Darken(pressColor, Node.Get<Picture>(), icon);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) pressed.GiveBack();
    }

    public void TabThis()
    {
        selected = true;
        Bar?.Tab(this);
        Show(selectedSprite, selectedSprite, iconOnColor, textOnColor);
        onSelected?.Invoke();
    }

    public void CancelSelect()
    {
        selected = false;
        Show(normalSprite, hoverSprite, iconOffColor, textOffColor);
    }

    public void AdjustSize()
    {
        if (Node.Parent?.Rect is not { } bar || Rect is not { } place) return;
        var room = bar.SizeDelta.X - 2 * BarPadding;
        if (id is 1 or 2 or 3) place.SizeDelta = new Vector2(room * (selected ? 0.5f : 0.25f), Height);
        if (id == 2)
        {
            var isBehindWideOne = !selected && Bar?.tabs.FirstOrDefault() is { selected: true };
            place.AnchoredPosition = new Vector2(room * (isBehindWideOne ? 0.5f : 0.25f) + BarPadding, 0);
        }
        PlaceParts(place.SizeDelta.X);
    }

    protected override void OnCreated()
    {
        normalSprite = Node.Get<Picture>()?.Sprite;
        if (Node.Get<Button>()?.Sprites is { } sprites) (hoverSprite, selectedSprite) = (sprites.Highlighted, sprites.Selected);
    }

    protected override void OnFirstFrame()
    {
        if (id == 1) TabThis();
    }

    /// <summary>Places icon and caption. A selected tab shows both, or what there is room for.</summary>
    private void PlaceParts(float width)
    {
        if (icon?.Rect is not { } sign) return;
        var (start, center) = (sign.SizeDelta.X, width * 0.5f);
        var showsText = selected && width > MinForCaption;
        var showsBoth = selected && width > start + CaptionRoom;
        var spare = (width - start - CaptionRoom) * 0.5f;
        sign.AnchoredPosition = new Vector2(showsBoth ? start * 0.5f + spare : center, 0);
        if (!selected) return;
        icon.Tint = showsBoth || !showsText ? iconOnColor : Rgba.Clear;
        if (!text.Alive()) return;
        text.Tint = showsText || showsBoth ? textOnColor : Rgba.Clear;
        text.Rect!.AnchoredPosition = new Vector2(showsBoth ? start + spare + CaptionStart : center, 0);
    }

    private void Show(Sprite? picture, Sprite? hover, Rgba sign, Rgba caption)
    {
        pressed.Forget();
        SpriteButton.Show(Node, picture, hover);
        if (icon.Alive()) icon.Tint = sign;
        if (text.Alive()) text.Tint = caption;
        AdjustSize();
    }
}
