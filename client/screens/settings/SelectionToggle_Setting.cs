using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;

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
        EnterPage();
    }

    /// <summary>Right leads to the first row too, not to the one that happens to lie beside the tab.</summary>
    public override void OnNavigation(MoveDirection direction)
    {
        if (direction == MoveDirection.Right) EnterPage();
        else base.OnNavigation(direction);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        toggleWhenSelected = true;
    }

    private void EnterPage()
    {
        ScrollRectToTop();
        if (scrollRect.Content!.Node.GetInChildren<Control>().FirstOrDefault() is { } first) SelectByAxis(first.Node, MoveDirection.Right);
    }
}
