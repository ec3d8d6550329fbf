using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>A tab of the settings screen. Its page is visible exactly while it is on.</summary>
public sealed class SelectionToggle_Setting : SelectionToggle_Exclusive
{
    /// <summary>The page, whose content holds the rows.</summary>
    public ScrollArea scrollRect { get; set; } = null!;

    public void ScrollRectToTop() => scrollRect.VerticalPosition = 1;

    public override void CallToggleOnEvent()
    {
        base.CallToggleOnEvent();
        if (!scrollRect.Node.Active)
        {
            scrollRect.Node.Active = true;
            ScrollRectToTop();
        }
        if (Node.GetInParents<SettingServant>() is { } screen) screen.lastSelectedToggle = this;
    }

    public override void CallToggleOffEvent()
    {
        base.CallToggleOffEvent();
        scrollRect.Node.Active = false;
    }

    /// <summary>Confirms the tab, which selects the first row of its page.</summary>
    public override void OnSubmit()
    {
        base.OnSubmit();
        scrollRect.Content!.Node.GetInChildren<Control>().FirstOrDefault()?.Select();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        toggleWhenSelected = true;
    }
}
