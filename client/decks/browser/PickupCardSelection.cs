using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>The three showcase slots of the deck browser. One of them is on, and takes the next card that is picked.</summary>
public sealed class PickupCardSelection : UIWidget
{
    private Deck deck = new();

    public List<SelectionToggle_PickupCard> Slots { get; set; } = [];

    public DeckCasePicture IconDeckCase { get; set; } = null!;

    private DeckView DeckView => Node.GetInParents<DeckBrowserUI>()!.DeckView;

    /// <summary>Shows a deck's showcase cards. Later changes are written into that deck.</summary>
    public void SetPickups(Deck shown)
    {
        deck = shown;
        IconDeckCase.Show(deck.Case);
        foreach (var slot in Slots) slot.SetCard(CardsManager.GetCard(deck.Pickup[slot.pickUpIndex]), deck.Protector);
        Slots[0].SetToggleOn();
    }

    /// <summary>
    /// Puts a card into a slot, or empties it for null. With <paramref name="selectNext"/> also stores the change and selects the next slot to fill.
    /// </summary>
    public void SetPickup(Card? card, int index, bool selectNext)
    {
        if (Slots.ElementAtOrDefault(index) is not { } slot) return;
        slot.SetCard(card, deck.Protector);
        if (!slot.cardSetted) DeckView.Depickup(index);
        if (!selectNext) return;
        deck.Pickup[index] = card?.Id ?? 0;
        if (slot.cardSetted) SelectNextPickup(index);
        else slot.SetToggleOn();
    }

    public void ClearPickup(int index, bool toggleOn) => SetPickup(null, index, toggleOn);

    public void SelectNextPickup(int index) =>
        Enumerable.Range(index + 1, Slots.Count - 1).Select(next => Slots[next % Slots.Count]).FirstOrDefault(slot => !slot.cardSetted)?.SetToggleOn();

    public int GetPickupIndex() => Slots.FindIndex(slot => slot.isOn);

    public void OnLeftNavigation() => DeckView.SelectNearestCard(Slots[0].Rect!.WorldPosition);

    public void OnSlotSelected() => Program.instance.deckBrowser.ResponseRegion = DeckBrowserUI.Region.Option;
}
