using Corvane3.Engine.Events;

namespace Corvane3.UI;

/// <summary>The tab of a page. Moving the focus over the tabs switches pages; Submit or Right enters the page.</summary>
public sealed class PageTab : ChooserToggle
{
    public PageTab() => toggleWhenSelected = true;

    /// <summary>The content name on the appearance screen, the series code on the character screen.</summary>
    public string page { get; set; } = "";

    public override void SetToggleOn(bool callEvent = true)
    {
        if (!isOn) View.ScrollRect.VerticalPosition = 1;
        base.SetToggleOn();
    }

    public override void CallToggleOnEvent()
    {
        base.CallToggleOnEvent();
        View.ShowPage(page);
    }

    public override void OnSubmit()
    {
        base.OnSubmit();
        View.SelectPage();
    }

    public override void OnNavigation(MoveDirection direction)
    {
        var others = Node.Parent!.Children.Where(tab => tab.Active);
        var next = direction switch
        {
            MoveDirection.Up => others.LastOrDefault(tab => tab.Order < Node.Order),
            MoveDirection.Down => others.FirstOrDefault(tab => tab.Order > Node.Order),
            _ => null,
        };
        if (next is not null) SelectByAxis(next, direction);
        else if (direction == MoveDirection.Right) View.SelectPage();
    }
}
