using Corvane3.Engine.Events;

namespace Corvane3.UI;

/// <summary>A row of a viewer's list: a cut-in or a companion.</summary>
public sealed class ViewerRow : SelectionToggle_ScrollRectItem
{
    public int code { get; set; }

    private ViewerListUI View => Node.GetInParents<ViewerListUI>()!;

    public override void OnClick()
    {
        RememberThis();
        SetToggleOn();
        CallSubmitEvent();
    }

    public override void OnSubmit() => OnClick();

    public override void CallSubmitEvent()
    {
        Sounds.PlaySE("SE_MENU_DECIDE");
        View.Open(code);
    }

    public override void CallToggleOnEvent()
    {
        base.CallToggleOnEvent();
        View.Remember(this);
    }

    public override void ToggleOnNow() => PutState(true);

    public override void ToggleOffNow() => PutState(false);

    public override void ExtraNavigation(MoveDirection direction)
    {
        if (direction is not (MoveDirection.Right or MoveDirection.Up)) return;
        UserInput.NextSelectionIsAxis = true;
        if (direction == MoveDirection.Right) View.SelectButton();
        else View.Input.Select(SelectionCause.Move);
    }

    private void PutState(bool on)
    {
        isOn = on;
        SetElementActive(LABEL_GO_ON, on);
    }
}
