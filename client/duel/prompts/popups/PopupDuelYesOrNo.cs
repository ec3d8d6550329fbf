using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>A question of the duel with two answers.</summary>
public sealed class PopupDuelYesOrNo : PopupDuel
{
    public Label description { get; set; } = null!;

    public Action? confirmAction { get; set; }

    public Action? cancelAction { get; set; }

    public override void Show()
    {
        base.Show();
        Sounds.PlaySE("SE_SYS_VERIFY");
    }

    public override void OnConfirm()
    {
        base.OnConfirm();
        confirmAction?.Invoke();
    }

    public override void OnCancel()
    {
        base.OnCancel();
        cancelAction?.Invoke();
    }
}
