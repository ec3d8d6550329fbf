using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Asks a question with two answers.</summary>
public sealed class PopupYesOrNo : PopupBase
{
    public Label? description { get; set; }
    public Action? confirmAction { get; set; }
    public Action? cancelAction { get; set; }

    public override void InitializeSelections()
    {
        base.InitializeSelections();
        if (description.Alive()) description.Text = selections.ElementAtOrDefault(1) ?? "";
        SetCaption(btnConfirm, 2);
        SetCaption(btnCancel, 3);
    }

    public override void Show()
    {
        base.Show();
        Sounds.PlaySE("SE_SYS_VERIFY");
    }

    public override void OnConfirm()
    {
        base.OnConfirm();
        Hide();
        confirmAction?.Invoke();
    }

    public override void OnCancel()
    {
        base.OnCancel();
        Hide();
        cancelAction?.Invoke();
    }

    private void SetCaption(Button? button, int text)
    {
        if (button?.Node.GetInChildren<Label>().FirstOrDefault() is { } caption && selections.ElementAtOrDefault(text) is { } words) caption.Text = words;
    }
}
