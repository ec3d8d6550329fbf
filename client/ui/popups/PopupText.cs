using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Text;

namespace Corvane3.UI.Popup;

/// <summary>Shows a long text.</summary>
public sealed class PopupText : ScrollingTextPopup
{
    private const float Margin = 32, MobileMargin = 40;

    public PopupTextAlignment alignment { get; set; } = PopupTextAlignment.Center;

    public override void InitializeSelections()
    {
        base.InitializeSelections();
        if (Manager!.GetElement<Label>("Text") is not { } text) return;
        text.Text = args.ElementAtOrDefault(1) ?? "";
        text.Anchor = alignment switch
        {
            PopupTextAlignment.Left => TextAnchor.UpperLeft,
            PopupTextAlignment.Right => TextAnchor.UpperRight,
            _ => TextAnchor.UpperCenter,
        };
        var height = HeightOf(text) + (PropertyOverrider.NeedMobileLayout() ? MobileMargin : Margin);
        SetWindowHeight("EntryButtonsScrollView", MathF.Min(height, MaxHeight));
    }
}
