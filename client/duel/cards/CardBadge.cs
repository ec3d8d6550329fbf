using Corvane3.Engine.Drawing;
using Corvane3.Engine.Space;
using LumoSystem.ElementSystem;

namespace Corvane3.Duel;

/// <summary>A small part of a card's label: an icon, with a number or with a ring that marks a change.</summary>
public sealed class CardBadge : ElementObjectManager
{
    /// <summary>Shows an icon and a number. Without an icon the badge is hidden.</summary>
    public void Show(Sprite? icon, string number = "", bool isChanged = false)
    {
        Node.Active = icon is not null;
        GetElement<SpriteRenderer>("Icon")!.Sprite = icon;
        GetElement<SpaceText>("Number")?.Text = number;
        GetElement("Changed")?.Active = isChanged;
    }
}
