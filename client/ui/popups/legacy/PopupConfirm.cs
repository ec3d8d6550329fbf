using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Says something that the user has to take note of.</summary>
public sealed class PopupConfirm : PopupBase
{
    public Label? description { get; set; }

    public override void InitializeSelections()
    {
        base.InitializeSelections();
        if (description.Alive()) description.Text = selections.ElementAtOrDefault(1) ?? "";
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
    }
}
