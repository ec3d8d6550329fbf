using Corvane3.Engine.Elements;

namespace Corvane3.UI.Popup;

/// <summary>Asks a yes-or-no question. Back closes it without calling either action, and so does a third button where the question has one.</summary>
public sealed class PopupYesOrNo : Popup
{
    public Action? decideAction { get; set; }
    public Action? cancelAction { get; set; }

    /// <summary>A yes cannot be undone, so the other answer is the default.</summary>
    public bool IsWarning { get; set; }

    public SelectionButton StayButton { get; set; } = null!;

    /// <summary>The pad button for Back on the second answer.</summary>
    public ShortcutIcon NoSign { get; set; } = null!;

    /// <summary>The caption of the third button; empty for none.</summary>
    public string StayText { get; set; } = "";

    protected override Button? DefaultButton => IsWarning ? Manager!.GetElement<Button>("CancelButton") : base.DefaultButton;

    public override void InitializeSelections()
    {
        base.InitializeSelections();
        SetText("FrameText", args.ElementAtOrDefault(1) ?? "");
        SetButton("DecideButton", 2);
        SetButton("CancelButton", 3);
        if (!IsWarning) return;
        Manager!.GetElement("Icon")?.Active = true;
        lastSelectable = DefaultButton; // one press too many destroys nothing
        ButtonLook.Swap(Manager.GetElement("DecideButton")!, Manager.GetElement("CancelButton")!);
    }

    public override void SetButtonsLayout()
    {
        base.SetButtonsLayout();
        NoSign.Show = StayText == "" && cancelCallHide; // else Back is not this answer
        if (StayText == "") return;
        StayButton.Node.Active = true;
        StayButton.SetButtonText(StayText);
        if (Config.Get(ClientOptions.Confirm)) StayButton.Node.Order = Manager!.GetElement("CancelButton")!.Order;
    }

    public override void Show()
    {
        base.Show();
        Sounds.PlaySE("SE_SYS_VERIFY");
    }

    public override void OnDecide()
    {
        decideAction?.Invoke();
        Hide();
    }

    public override void OnCancel()
    {
        cancelAction?.Invoke();
        Hide();
    }

    private void SetButton(string label, int text)
    {
        if (args.ElementAtOrDefault(text) is { Length: > 0 } caption) Manager!.GetElement<SelectionButton>(label)?.SetButtonText(caption);
    }
}
