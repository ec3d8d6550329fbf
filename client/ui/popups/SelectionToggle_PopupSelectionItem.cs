using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoSystem.UI;

namespace Corvane3.UI.Popup;

/// <summary>A row of a selection popup, slightly highlighted while selected.</summary>
public sealed class SelectionToggle_PopupSelectionItem : SelectionToggle_ScrollRectItem
{
    public string selection { get; set; } = "";

    /// <summary>The color, as in <see cref="Choice"/>.</summary>
    public string color { get; set; } = "";

    public Action<SelectionToggle_PopupSelectionItem>? clickAction { get; set; }

    [NotCopied]
    public PopupSelection? manager { get; set; }

    private Rgba Color => Node.Theme.Color(color switch { "r" => "refusal", "g" => "ready", "b" => "brassLight", _ => "ivory" });

    public override void Refresh()
    {
        SetButtonText(selection);
        if (GetElement<ColorContainerGraphic>(LABEL_TXT_BUTTONTEXT) is { } container) container.baseColor = Color;
        SetButtonTextColor(Color);
        RemoveAllListeners();
        SetClickEvent(() => clickAction?.Invoke(this));
    }

    /// <summary>Leads from the last entry to the button below the list.</summary>
    public override void ExtraNavigation(MoveDirection direction)
    {
        if (direction == MoveDirection.Down && manager?.Manager?.GetElement("CancelButton") is { } cancel) SelectByAxis(cancel, direction);
    }

    public override void ToggleOn()
    {
        isOn = true;
        if (manager.Alive()) manager.lastSelectedItem = this;
    }

    public override void ToggleOff() => isOn = false;

    public override void ToggleOnNow() => isOn = true;

    public override void ToggleOffNow() => isOn = false;
}
