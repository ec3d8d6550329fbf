using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>One card with all that can be done with it, over the deck editor. Fingers and pads use it in place of the detail panel.</summary>
public sealed class CardActionMenu : UIWidgetFullScreen
{
    private Control? lastFocus;

    public CardInfoManager Info { get; set; } = null!;

    public Control ButtonClose { get; set; } = null!;

    /// <summary>The region that gets the focus back.</summary>
    public DeckEditorUI.ResponseRegion ExitMark { get; set; }

    [Contract] public Card? card => Info.Card;

    public override bool DestroyOnHide => false;

    /// <summary>The button that was left for a popup; at first the one that adds the card, except where the deck can only be looked at.</summary>
    public override Control? DefaultSelectable =>
        lastFocus is { CanBeUsed: true } ? lastFocus : base.DefaultSelectable is { CanBeUsed: true } add ? add : ButtonClose;

    public void Open(IReadOnlyList<int> codes, int index, DeckEditorUI.ResponseRegion exitMark)
    {
        (ExitMark, Node.Active, lastFocus) = (exitMark, true, null);
        Info.SetCards(codes, index);
        Show();
    }

    public void SelectDefaultButton() => Select(forced: true);

    public override void AfterHideEvent()
    {
        Node.Active = false;
        Program.instance.deckEditor.JudgeInputBlockerExitMark(ExitMark);
        base.AfterHideEvent();
    }

    protected override void OnFrame()
    {
        if (!NeedResponse()) return;
        if (Node.Tree!.Events.Focus.Selected is { } selected) lastFocus = selected.Get<Control>();
        if (UserInput.WasLeftShoulderPressed) Info.Step(-1);
        if (UserInput.WasRightShoulderPressed) Info.Step(1);
    }
}
