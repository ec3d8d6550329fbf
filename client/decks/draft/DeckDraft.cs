using Corvane3.Duel.ArcanSharp;
using Kestrel.Services;
using DeckLocation = Corvane3.UI.DeckView.DeckLocation;

namespace Corvane3.UI;

/// <summary>The deck under edit: its cards by section, the rules for changing them, and its file. It needs no window.</summary>
public sealed partial class DeckDraft
{
    public static readonly IReadOnlyList<DeckLocation> Locations = [DeckLocation.MainDeck, DeckLocation.ExtraDeck, DeckLocation.SideDeck];

    private readonly Dictionary<DeckLocation, List<DeckEntry>> sections = Locations.ToDictionary(location => location, _ => new List<DeckEntry>());

    /// <param name="deckName">"group/name" for a deck of the library. The name of a non-editable deck is not a path.</param>
    public DeckDraft(Deck deck, string deckName, DeckView.Condition condition)
    {
        (Deck, Condition) = (deck, condition);
        Key = condition == DeckView.Condition.NonEditable ? new DeckKey("", deckName) : DeckKey.Parse(deckName);
        Name = Key.Name;
        savedLook = deck.Look;
        Fill(deck);
    }

    /// <summary>Raised when cards, name or condition have changed.</summary>
    public event Action? Changed;

    /// <summary>The cards as last loaded or saved, with the cosmetics as they are now.</summary>
    public Deck Deck { get; }

    public DeckView.Condition Condition { get; private set; }

    /// <summary>Main, extra and side deck, each in its order.</summary>
    public IEnumerable<DeckEntry> Entries => Locations.SelectMany(location => sections[location]);

    public IReadOnlyList<DeckEntry> this[DeckLocation location] => sections[location];

    public List<int> GetAllCardCodes() => [.. Entries.Select(entry => entry.Code)];

    /// <summary>Counts the copies of a card. Alternative prints count as the same card.</summary>
    public int GetCardCount(int code)
    {
        var original = CardsManager.Find(code) is { Alias: not 0 } print ? print.Alias : code;
        return Entries.Count(entry => entry.Code != 0 && (entry.Code == original || entry.Card.Alias == original));
    }

    /// <summary>The first copy of this very print, else of another print of the card.</summary>
    public DeckEntry? GetCardByData(Card card) =>
        Entries.FirstOrDefault(entry => entry.Code == card.Id) ?? Entries.FirstOrDefault(entry => entry.Card.IsSameCard(card));

    public int GetVexillumCredits() => Entries.Sum(entry => entry.Card.GetCredit());

    /// <summary>Adds a copy to the section it belongs in, or to the side deck if that is full. Null if refused.</summary>
    public DeckEntry? AddCard(Card card)
    {
        var home = HomeOf(card);
        if (sections[home].Count < MaxOf(home)) return AddCard(card, home);
        var entry = AddCard(card, DeckLocation.SideDeck);
        if (entry is not null)
            Notify.Warn(Loc.Text(home == DeckLocation.MainDeck
                ? "The Main Deck is full. The card is in the Side Deck."
                : "The Extra Deck is full. The card is in the Side Deck."));
        return entry;
    }

    /// <summary>Adds a copy at an index of a section, by default at its end. Null if refused.</summary>
    public DeckEntry? AddCard(Card card, DeckLocation location, int index = int.MaxValue)
    {
        if (!CanAddCardToLocation(card, location, showToast: true)) return null;
        var entry = new DeckEntry(card.Id, location);
        Insert(entry, location, index);
        if (HasTooManyOf(card.Id)) Notify.Warn(WhyTooMany(card.Id));
        return entry;
    }

    /// <summary>Sizes are not checked here, but when the deck is saved.</summary>
    public bool MoveCard(DeckEntry entry, DeckLocation location, int index = int.MaxValue)
    {
        if (!CanArrange() || !CanSwitchPosition(entry.Card, location, showToast: true) || !sections[entry.Location].Remove(entry)) return false;
        Insert(entry, location, index);
        return true;
    }

    /// <summary>Moves a card into the side deck, or out of it.</summary>
    public bool ChangeSide(DeckEntry entry) => MoveCard(entry, entry.Location == DeckLocation.SideDeck ? HomeOf(entry.Card) : DeckLocation.SideDeck);

    public bool RemoveCard(DeckEntry entry)
    {
        if (!CanEditCard(showToast: true) || !sections[entry.Location].Remove(entry)) return false;
        MarkChanged();
        return true;
    }

    public bool ClearDeck() => ImportCardLists(new Deck());

    /// <summary>Replaces the cards. Name and cosmetics stay, and a reset brings the old cards back.</summary>
    public bool ImportCardLists(Deck deck)
    {
        if (!CanEditCard(showToast: true)) return false;
        Fill(deck);
        MarkChanged();
        return true;
    }

    /// <summary>Returns to the cards, the cosmetics and the name of the last load or save.</summary>
    public void ResetDeck()
    {
        if (!CanArrange()) return;
        Fill(Deck);
        Deck.Look = savedLook;
        (Name, needSave, isCopy) = (Key.Name, false, false);
        Changed?.Invoke();
    }

    /// <summary>False if refused.</summary>
    public bool Sort()
    {
        if (!CanArrange()) return false;
        var (order, before) = (Comparer<Card>.Create(CardsManager.ComparisonOfCard()), Entries.ToList());
        foreach (var location in Locations) sections[location] = [.. sections[location].OrderBy(entry => entry.Card, order)];
        if (!Entries.SequenceEqual(before)) MarkChanged();
        return true;
    }

    /// <summary>Shuffles the main deck. False if refused.</summary>
    public bool Randomize(Random random)
    {
        if (!CanArrange()) return false;
        var main = sections[DeckLocation.MainDeck].ToArray();
        random.Shuffle(main);
        sections[DeckLocation.MainDeck] = [.. main];
        MarkChanged();
        return true;
    }

    /// <summary>Looks the cards up again, after the card data were reloaded.</summary>
    public void ReloadCards()
    {
        foreach (var entry in Entries) entry.Card = CardsManager.Get(entry.Code);
        Changed?.Invoke();
    }

    private void Insert(DeckEntry entry, DeckLocation location, int index)
    {
        entry.Location = location;
        sections[location].Insert(Math.Min(index, sections[location].Count), entry);
        MarkChanged();
    }

    private void Fill(Deck deck)
    {
        foreach (var (location, codes) in Locations.Zip([deck.Main, deck.Extra, deck.Side]))
            sections[location] = [.. codes.Select(code => new DeckEntry(code, location))];
    }

    private void MarkChanged()
    {
        needSave = true;
        Changed?.Invoke();
    }
}
