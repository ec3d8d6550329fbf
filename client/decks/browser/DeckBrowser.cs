using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Shows the deck under edit read-only, so that the player can choose its showcase cards.</summary>
public sealed class DeckBrowser : Servant
{
    public enum Condition { ChangePickup }

    public Condition condition { get; private set; }

    public SelectionButton_CardInDeck? lastSelectedCardInDeck { get; set; }

    public DeckBrowserUI.Region ResponseRegion
    {
        get => View?.ResponseRegion ?? default;
        set => View?.ResponseRegion = value;
    }

    public override int Depth => 8;

    private DeckBrowserUI? View => GetUI<DeckBrowserUI>();

    public void SwitchCondition(Condition purpose)
    {
        condition = purpose;
        returnServant = Game.appearance;
    }

    public override void Initialize()
    {
        SystemEvent.OnResolutionChange += ChangeCanvasMatch;
        SwitchCondition(Condition.ChangePickup);
        base.Initialize();
    }

    public override bool CanOpen()
    {
        if (DeckEditor.Deck is null) Notify.Warn(Loc.Text("That deck could not be read."));
        return DeckEditor.Deck is not null;
    }

    public override void Select(bool forced)
    {
        if (!forced && !UserInput.NeedDefaultSelect()) return;
        if (lastSelectedCardInDeck.Alive()) lastSelectedCardInDeck.Selectable?.Select();
        else View?.DeckView.SelectDefaultItem();
    }

    public void ChangeCanvasMatch()
    {
        if (showing) Game.ui_.SetCanvasMatch(DeckEditor.GetCanvasMatch(), 0);
    }

    protected override void OnDestroyed()
    {
        SystemEvent.OnResolutionChange -= ChangeCanvasMatch;
        base.OnDestroyed();
    }
}
