using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Utility;

namespace Corvane3.UI;

/// <summary>Asks for a line of text. Meanwhile the duel takes no keys as commands.</summary>
public sealed class PopupDuelInput : PopupDuel
{
    public TextInput input { get; set; } = null!;

    public Action<string>? confirmAction { get; set; }

    /// <summary>Prepares the popup. The texts are the title and the button's caption.</summary>
    public override void InitializeSelections()
    {
        base.InitializeSelections();
        SetCaption(btnConfirm, selections[1]);
        input.Submitted.Add(_ => Answer(OnConfirm));
        input.SharesBack = true;
        Session.inputMode = true;
    }

    public override void OnConfirm()
    {
        base.OnConfirm();
        confirmAction?.Invoke(input.Text);
    }

    /// <summary>
    /// After a click on the table, what is typed still goes into the field. The right mouse button lowers the popup also while that has the keys.
    /// </summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        var (events, hasInput) = (Node.Tree!.Events, Ui.Holders.Top == this);
        var awaits = hasInput && !DeviceInfo.OnMobile;
        if (awaits || events.Awaiting == input) events.Awaiting = awaits ? input : null;
        if (UserInput.MouseRightDown && events.WasEditing && hasInput) GoBack();
    }

    public override void Hide()
    {
        if (!IsClosing) Session.inputMode = false;
        base.Hide();
    }
}
