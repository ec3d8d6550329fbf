using System.Numerics;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

/// <summary>What pressing a card does.</summary>
public sealed partial class DeckEditorUI
{
    public void AddCard(Card data)
    {
        if (Added(Draft?.AddCard(data)) is not { } button) return;
        if (_ResponseRegion != ResponseRegion.Action) button.PlayBirthAnimation();
        CardCollectionView.AddHistoryCards(data.Id);
    }

    /// <summary>Adds a copy that flies in from a world position.</summary>
    public void AddCardFromCollection(Card data, Vector3 position) => LandFromCollection(Draft?.AddCard(data), position);

    /// <summary>Removes the copy that was selected in the deck, or else the first.</summary>
    public void RemoveCard(Card data)
    {
        if (lastSelectedCardInDeck is { IsActive: true } selected && selected.Entry.Code == data.Id) RemoveCardWithAnimation(selected);
        else if (Draft?.GetCardByData(data) is { } entry) RemoveCardWithAnimation(DeckView.ButtonOf(entry));
    }

    public void RemoveCardWithAnimation(SelectionButton_CardInDeck card)
    {
        var (entry, index, position, hadFocus) = (card.Entry, card.index, card.Center, card.selected);
        if (!Remove(entry) || _ResponseRegion == ResponseRegion.Action) return;
        FlyAway(entry.Card, position, CardCollectionView.GetRubbishBinPositon());
        if (hadFocus && UserInput.NeedDefaultSelect()) DeckView.SelectNear(entry.Location, index);
    }

    public void CardChangeSide(SelectionButton_CardInDeck card)
    {
        var from = card.Center;
        if (Draft?.ChangeSide(card.Entry) != true) return;
        Sounds.PlaySE("SE_DECK_PLUS");
        card.MoveToParent(from);
    }

    /// <summary>
    /// Moves the selected card into the Side Deck or out of it, for players who cannot drag. The focus stays where the card was.
    /// Of a card in the collection, a copy goes into the Side Deck.
    /// </summary>
    public void ChangeSideOfSelectedCard()
    {
        if (_ResponseRegion == ResponseRegion.Collection && ReturnToCollectionCard() is { } found)
            LandFromCollection(Draft?.AddCard(found.Card, DeckView.DeckLocation.SideDeck), found.Center);
        if (_ResponseRegion != ResponseRegion.Deck || lastSelectedCardInDeck is not { IsActive: true } card) return;
        var (from, index) = (card.Entry.Location, card.index);
        CardChangeSide(card);
        if (card.Entry.Location != from) DeckView.SelectNear(from, index);
    }

    internal void OnCollectionCardFocused(SelectionButton_CardInCollection card)
    {
        (lastSelectedCardInCollection, lastSelectedCodeInCollection, _ResponseRegion) = (card, card.CardCode, ResponseRegion.Collection);
        ShowDetail(CardCollectionView.printedCards, card.index);
    }

    internal void OnCollectionCardPressed(SelectionButton_CardInCollection card, CardPress press)
    {
        if (press == CardPress.Submit && Game.deckEditor.IsHurried) return;
        if (press is CardPress.Submit or CardPress.RightClick) AddCardFromCollection(card.Card, card.Center);
        else if (press == CardPress.Click && !HasCardDetail) ShowCardActionMenu();
        else if (press == CardPress.Click) AddToHistoryFromCollection(card.CardCode);
    }

    /// <summary>The card last selected in the collection. If it was scrolled away, the list returns to it first.</summary>
    private SelectionButton_CardInCollection? ReturnToCollectionCard()
    {
        if (lastSelectedCardInCollection is not { IsActive: true } cell) return null;
        var index = CardCollectionView.printedCards.ToList().IndexOf(lastSelectedCodeInCollection);
        if (cell.CardCode != lastSelectedCodeInCollection && index >= 0) CardCollectionView.SelectItemByIndex(index);
        return lastSelectedCardInCollection;
    }

    private void OnDeckCardFocused(SelectionButton_CardInDeck card)
    {
        (lastSelectedCardInDeck, _ResponseRegion) = (card, ResponseRegion.Deck);
        ShowDetail(DeckView.GetAllCardCodes(), card.GetIndex());
    }

    private void OnDeckCardPressed(SelectionButton_CardInDeck card, CardPress press)
    {
        if (press == CardPress.Submit && Game.deckEditor.IsHurried) return;
        if (press == CardPress.Click && !HasCardDetail) ShowCardActionMenu();
        else if (press == CardPress.Click) CardCollectionView.AddHistoryCards(card.Entry.Code);
        else if (press == CardPress.MiddleClick) AddCard(card.Card);
        else if (IsSideDecking && press == CardPress.Submit) ChangeSideOfSelectedCard();
        else if (IsSideDecking)
        {
            CardChangeSide(card);
            Node.Tree!.Events.Focus.Select(null); // or Enter would bring it back
        }
        else if (press == CardPress.Submit && Draft?.CanEditCard(showToast: false) == false) ShowCardActionMenu(); // to read it
        else RemoveCardWithAnimation(card);
    }

    private SelectionButton_CardInDeck? Added(DeckEntry? entry)
    {
        if (entry is null) return null;
        Sounds.PlaySE("SE_DECK_PLUS");
        var button = DeckView.ButtonOf(entry);
        if (button.IsActive) DeckView.ScrollTo(button);
        return button;
    }

    private bool LandFromCollection(DeckEntry? entry, Vector3 position)
    {
        if (Added(entry) is not { } button) return false;
        button.MoveToParent(position);
        AddToHistoryFromCollection(button.Entry.Code);
        return true;
    }

    /// <summary>Adds a card to the history, unless it was taken from there: the history keeps its order meanwhile.</summary>
    private void AddToHistoryFromCollection(int code)
    {
        if (CardCollectionView.area != CardCollectionView.Area.History) CardCollectionView.AddHistoryCards(code);
    }

    private bool Remove(DeckEntry entry)
    {
        if (Draft?.RemoveCard(entry) != true) return false;
        Sounds.PlaySE("SE_DECK_MINUS");
        CardCollectionView.AddHistoryCards(entry.Code);
        return true;
    }
}
