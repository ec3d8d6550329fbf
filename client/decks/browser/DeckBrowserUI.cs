namespace Corvane3.UI;

/// <summary>The view of the deck browser: a card in detail, the deck, and the showcase slots. It is destroyed when hidden.</summary>
public sealed class DeckBrowserUI : ServantUI
{
    private const float MatchInSeconds = 0.45f, MatchOutSeconds = 0.4f;
    private Region m_ResponseRegion;

    public enum Region { Deck, Option }

    public DeckView DeckView { get; set; } = null!;

    public CardDetailView? CardDetailView { get; set; }

    public PickupCardSelection PickupCardSelection { get; set; } = null!;

    /// <summary>The part that has the pad's cursor.</summary>
    public Region ResponseRegion
    {
        get => m_ResponseRegion;
        set
        {
            m_ResponseRegion = value;
            DeckView.SetCursor(value == Region.Deck);
        }
    }

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        DeckView.CardFocused += OnCardFocused;
        DeckView.CardPressed += OnCardPressed;
        DeckView.LeftToTheRight += _ => PickupCardSelection.Select(forced: true);
    }

    public override void ShowEvent()
    {
        Program.instance.ui_.SetCanvasMatch(DeckEditor.GetCanvasMatch(), MatchInSeconds);
        var withUnsavedCards = Program.instance.deckEditor.View?.DeckView.Draft?.FromObjectDeckToCodedDeck();
        DeckView.PrintDeck(withUnsavedCards ?? DeckEditor.Deck!, DeckEditor.DeckName, DeckView.Condition.Pickup);
        PickupCardSelection.SetPickups(DeckEditor.Deck!);
        ShowDetail(DeckView.GetAllCardCodes(), DeckView.GetFirstShown());
    }

    public override void HideEvent() => Program.instance.ui_.SetCanvasMatch(1, MatchOutSeconds);

    public override void AfterHideEvent() => Dispose();

    public void Dispose() => Node.Destroy();

    public void ShowDetail(IReadOnlyList<int> codes, int index) => CardDetailView?.ShowCard(codes, index);

    private void OnCardFocused(SelectionButton_CardInDeck card)
    {
        Program.instance.deckBrowser.lastSelectedCardInDeck = card;
        ResponseRegion = Region.Deck;
        ShowDetail(DeckView.GetAllCardCodes(), card.GetIndex());
    }

    /// <summary>Puts the pressed card into the slot that is on, or takes it out of its slot.</summary>
    private void OnCardPressed(SelectionButton_CardInDeck card, CardPress press)
    {
        OnCardFocused(card);
        if (press is not (CardPress.Click or CardPress.Submit)) return;
        if (card.picked)
        {
            PickupCardSelection.SetPickup(null, card.pickupIndex, selectNext: true);
            return;
        }
        card.PrePickThis(PickupCardSelection.GetPickupIndex());
        DeckView.Pickup(card);
        PickupCardSelection.SetPickup(card.Card, card.pickupIndex, selectNext: true);
    }
}
