using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A saved or announced server in the lobby. Pressing it fills in the join form.</summary>
public sealed class SelectionToggle_Address : SelectionToggle_ScrollRectItem
{
    public string addressName { get; set; } = "";
    public string addressHost { get; set; } = "";
    public string addressPort { get; set; } = "";
    public string addressPassword { get; set; } = "";

    /// <summary>True if the address was saved by the player, and not announced by a card pack.</summary>
    public bool editable { get; set; }

    public Node btnDelete { get; set; } = null!;
    public Node btnMoveUp { get; set; } = null!;

    private PageLegacy Page => Node.GetInParents<PageLegacy>()!;

    public override void Refresh()
    {
        btnDelete.Active = btnMoveUp.Active = editable;
        SetButtonText(addressName);
        GetElement<Label>("Note")!.Text = $"{addressHost}:{addressPort}";
    }

    public override void OnClick()
    {
        Remember();
        CallSubmitEvent();
    }

    public override void CallSubmitEvent()
    {
        base.CallSubmitEvent();
        Sounds.PlaySE("SE_MENU_DECIDE");
        Page.SetHost(addressHost, addressPort, addressPassword);
    }

    public override void CallToggleOnEvent()
    {
        CallHoverOnEvent();
        Remember();
    }

    public override void ExtraNavigation(MoveDirection direction)
    {
        if (direction == MoveDirection.Right && editable) SelectByAxis(btnMoveUp, direction);
        else if (direction == MoveDirection.Right) SelectByAxis(Page.ButtonJoin.Node, direction);
        else if (direction == MoveDirection.Down && editable) Page.SelectZpkServerButton();
        else if (direction == MoveDirection.Up && !editable) Page.SelectHostServerButton();
    }

    public void OnDelete()
    {
        if (!editable) return;
        var (page, name) = (Page, addressName); // the row may show another address by the time of the answer
        Program.instance.ui_.Confirm(Loc.Text("Delete Server"), Loc.Text("Delete the saved server “[?]”?", name),
            Loc.Text("OK"), Loc.Text("Cancel"), warning: true, onYes: () => page.DeleteAddress(name));
    }

    public void OnMoveUp()
    {
        if (editable) Page.AddressMoveUp(addressName);
    }

    private void Remember() => Program.instance.online.lastSelectedAddressItem = this;
}
