using Corvane3.Engine.Events;

namespace Corvane3.UI;

/// <summary>A row of a <see cref="ListViewUI"/>: being switched on chooses its entry, a second press submits it.</summary>
public abstract class ListRow : SelectionToggle_ScrollRectItem
{
    protected ListViewUI View => Node.GetInParents<ListViewUI>()!;

    public override void CallToggleOnEvent()
    {
        base.CallToggleOnEvent();
        View.Choose(index);
    }

    public override void CallSubmitEvent() => View.OnPlay();

    public override void ToggleOnNow()
    {
        base.ToggleOnNow();
        SetElementActive(LABEL_GO_ON, true);
    }

    public override void ToggleOffNow()
    {
        base.ToggleOffNow();
        SetElementActive(LABEL_GO_ON, false);
    }

    /// <summary>Leads to the details, and from the first row to the buttons above the list.</summary>
    public override void ExtraNavigation(MoveDirection direction)
    {
        if (direction == MoveDirection.Up) Selectable?.MoveOn(direction);
        if (direction != MoveDirection.Right) return;
        UserInput.NextSelectionIsAxis = true;
        View.SelectOnRight();
    }
}
