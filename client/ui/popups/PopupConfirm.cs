using Corvane3.Engine.Elements;
using Corvane3.Engine.Text;

namespace Corvane3.UI.Popup;

/// <summary>Shows a message with one button.</summary>
public sealed class PopupConfirm : ScrollingTextPopup
{
    private const float MinHeight = 34.65f;

    public bool HasMarkup { get; set; }

    public bool IsLeftAligned { get; set; }

    public override void InitializeSelections()
    {
        base.InitializeSelections();
        if (Manager!.GetElement<Label>("FrameText") is not { } text) return;
        text.IsPlain = !HasMarkup;
        text.Text = args.ElementAtOrDefault(1) ?? "";
        if (IsLeftAligned) text.Anchor = TextAnchor.MiddleLeft;
        SetWindowHeight("ScrollView", Math.Clamp(HeightOf(text), MinHeight, MaxHeight));
    }

    public override void Show()
    {
        base.Show();
        Sounds.PlaySE("SE_SYS_VERIFY");
    }
}
