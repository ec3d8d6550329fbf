using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <content>
/// Screens narrower than 3:2 have no room for the card in detail beside a deck that can be made out. There a click opens the card's menu,
/// as in the mobile layout.
/// </content>
public sealed partial class DeckEditorUI
{
    private const float DetailWidth = 424, LooksAt = 162, LooksWidth = 510, NarrowLooksWidth = 324;

    /// <summary>Hidden on narrow screens.</summary>
    public List<Node> OnlyOnWideScreens { get; set; } = [];

    public RectTransform LooksButton { get; set; } = null!;

    /// <summary>The gamepad's hints below the deck.</summary>
    public RectTransform PadHints { get; set; } = null!;

    private bool HasCardDetail => CardDetailView.Node.Active;

    internal void FitToScreen()
    {
        if (DeckEditor.UseMobileLayout) return;
        var isWide = !DeckEditor.IsNarrow;
        foreach (var part in OnlyOnWideScreens) part.Active = isWide;
        foreach (var part in (RectTransform[])[DeckView.Rect!, PadHints]) part.OffsetMin = part.OffsetMin with { X = isWide ? DetailWidth : 0 };
        LooksButton.AnchoredPosition = LooksButton.AnchoredPosition with { X = isWide ? DetailWidth : LooksAt };
        LooksButton.SizeDelta = LooksButton.SizeDelta with { X = isWide ? LooksWidth : NarrowLooksWidth };
    }
}
