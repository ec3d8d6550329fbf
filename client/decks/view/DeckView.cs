using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>Shows a <see cref="DeckDraft"/> as three stacked sections and follows its changes. The hosting screen decides what a click does.</summary>
public sealed partial class DeckView : UIWidget
{
    /// <summary>A usual deck fits into one frame, so its pictures are queued before those of other lists.</summary>
    private const int EntriesPerFrame = 96;

    private const float SideMargin = 20;

    private readonly Dictionary<DeckEntry, SelectionButton_CardInDeck> buttons = [];
    private float arrangedWidth;

    [Flags]
    public enum DeckLocation { MainDeck = 1, ExtraDeck = 2, SideDeck = 4, All = 7 }

    public enum Condition { Editable, ChangeSide, Pickup, NonEditable }

    /// <summary>The deck has been printed, or has changed.</summary>
    public event Action? Changed;

    /// <summary>A card was selected or clicked, and should be shown in detail.</summary>
    public event Action<SelectionButton_CardInDeck>? CardFocused;

    public event Action<SelectionButton_CardInDeck, CardPress>? CardPressed;

    /// <summary>Keys or pad leave the deck to the right, from this world position.</summary>
    public event Action<Vector3>? LeftToTheRight;

    public List<DeckSectionView> Sections { get; set; } = [];

    public ScrollArea ScrollRect { get; set; } = null!;

    public CanvasGroup Viewport { get; set; } = null!;

    public Node Template { get; set; } = null!;

    /// <summary>The unclipped layer in which card pictures fly.</summary>
    public Node TempView { get; set; } = null!;

    public Node Loading { get; set; } = null!;

    public Label LoadingText { get; set; } = null!;

    public SelectionButton ButtonNoItem { get; set; } = null!;

    public SelectionButton ButtonDeck { get; set; } = null!;

    public TextInput InputDeckName { get; set; } = null!;

    public Label TextDeckName { get; set; } = null!;

    public Picture IconDeck { get; set; } = null!;

    public GamepadCursor CursorWindowSelect { get; set; } = null!;

    /// <summary>Null until a deck is printed.</summary>
    public DeckDraft? Draft { get; private set; }

    /// <summary>False from the start of a print until its last card is there.</summary>
    public bool deckLoaded { get; private set; }

    public DeckEditor.CardInfoType CardInfoType { get; private set; }

    /// <summary>Main, extra and side deck, each in its order.</summary>
    public List<SelectionButton_CardInDeck> cards => [.. Sections.SelectMany(section => section.Cards)];

    /// <summary>Shows a deck, several cards a frame. A later print replaces one that is still running.</summary>
    public void PrintDeck(Deck deck, string deckName, Condition condition, bool dirty = false)
    {
        Loading.Active = false;
        Draft?.Changed -= OnDraftChanged;
        Draft = new DeckDraft(deck, deckName, condition);
        Draft.SetDirty(dirty);
        Draft.Changed += OnDraftChanged;
        foreach (var section in Sections) section.Collapse.Reset();
        LoadDeckCaseAsync().Forget();
        PrintDeckAsync(Draft).Forget();
    }

    public bool GetDirty() => Draft?.GetDirty() == true;

    public int GetCardCount(int code) => Draft?.GetCardCount(code) ?? 0;

    public List<int> GetAllCardCodes() => Draft?.GetAllCardCodes() ?? [];

    /// <summary>The card to show in detail until another is chosen: the one at which keys or pad begin, or else the first showcase card.</summary>
    public int GetFirstShown()
    {
        var selected = cards.FindIndex(card => card.selected);
        return selected >= 0 ? selected : Math.Max(0, GetAllCardCodes().IndexOf(Draft!.Deck.Pickup.Find(code => code > 0)));
    }

    public SelectionButton_CardInDeck ButtonOf(DeckEntry entry) => buttons[entry];

    /// <summary>Shows a text in place of the deck, while the host is fetching that.</summary>
    public void ShowLoading(string text)
    {
        LoadingText.Text = text;
        Loading.Active = true;
    }

    /// <summary>Stacks the panels anew, and keeps the scroll position within the stack.</summary>
    public void RefreshPanelStack()
    {
        if (Draft is null) return;
        arrangedWidth = ScrollRect.Rect!.Width;
        var height = 0f;
        var (main, width) = (Draft[DeckLocation.MainDeck].Count, arrangedWidth - 2 * SideMargin);
        foreach (var section in Sections) height += section.Arrange(height, Draft[section.Location].Count, main, width, glide: deckLoaded);
        var content = ScrollRect.Content!;
        content.SizeDelta = content.SizeDelta with { Y = height };
        content.AnchoredPosition = new Vector2(0, Math.Clamp(content.AnchoredPosition.Y, 0, Math.Max(0, height - ScrollRect.Rect!.Height)));
    }

    public void SetCardInfoType(DeckEditor.CardInfoType type)
    {
        CardInfoType = type;
        foreach (var button in buttons.Values) button.Tile.ShowBadges(type);
        foreach (var section in Sections)
            (section.Credits.Node.Active, section.Kinds.Node.Active) = (type == DeckEditor.CardInfoType.Vexillum, type != DeckEditor.CardInfoType.Vexillum);
    }

    public void RefreshRarity(int code)
    {
        foreach (var button in buttons.Values) button.Tile.Face.RefreshRarity(code);
    }

    public async Task LoadDeckCaseAsync()
    {
        var code = Draft!.Deck.Case;
        var icon = await Program.instance.items.LoadDeckCaseIconAsync(code, "");
        if (icon is not null && this.Alive() && Draft.Deck.Case == code) (IconDeck.Sprite, IconDeck.Tint) = (icon, Rgba.White);
    }

    /// <summary>Marks the showcase cards of the printed deck.</summary>
    public void PrePick()
    {
        foreach (var (slot, code) in Draft!.Deck.Pickup.Index()) cards.Find(card => card.Entry.Code == code && !card.picked)?.PrePickThis(slot);
    }

    /// <summary>Takes the card's showcase slot from every other card.</summary>
    public void Pickup(SelectionButton_CardInDeck picked)
    {
        foreach (var other in cards.Where(card => card != picked && card.pickupIndex == picked.pickupIndex)) other.DepickupThis();
    }

    public void Depickup(int index)
    {
        foreach (var card in cards.Where(card => card.pickupIndex == index)) card.DepickupThis();
    }

    internal void OnCardFocused(SelectionButton_CardInDeck card) => CardFocused?.Invoke(card);

    internal void OnCardPressed(SelectionButton_CardInDeck card, CardPress press) => CardPressed?.Invoke(card, press);

    protected override void OnCreated()
    {
        base.OnCreated();
        InputDeckName.Changed.Add(text => Draft?.Name = text == Loc.DeckTitle(Draft.Key.Name) ? Draft.Key.Name : text); // the file keeps its name
        ButtonNoItem.SetNavigationEvent(MoveDirection.Right, () => LeftToTheRight?.Invoke(ButtonNoItem.Rect!.WorldPosition));
        ButtonNoItem.SetNavigationEvent(MoveDirection.Up, SelectNameField);
    }

    protected override void OnFrame()
    {
        if (ScrollRect.Rect!.Width != arrangedWidth) RefreshPanelStack();
    }

    private async Task PrintDeckAsync(DeckDraft draft)
    {
        deckLoaded = Viewport.CatchesPointer = false;
        do
        {
            await Frame.Next(owner: this);
            if (Draft != draft) return;
        }
        while (!Synchronize(EntriesPerFrame));
        deckLoaded = Viewport.CatchesPointer = true;
        if (draft.Condition == Condition.Pickup) PrePick();
        if (UserInput.NeedDefaultSelect()) SelectDefaultItem();
        Changed?.Invoke();
    }

    private void OnDraftChanged()
    {
        Synchronize(int.MaxValue);
        Changed?.Invoke();
    }

    /// <summary>Makes the view match the draft. Returns false if more than <paramref name="maxNew"/> cards were missing.</summary>
    private bool Synchronize(int maxNew)
    {
        var entries = Draft!.Entries.ToList();
        foreach (var gone in buttons.Keys.Except(entries).ToList())
            if (buttons.Remove(gone, out var button)) button.Node.Destroy();
        foreach (var entry in entries.Where(entry => !buttons.ContainsKey(entry)).Take(maxNew).ToList()) buttons[entry] = MakeButton(entry);
        foreach (var (entry, button) in buttons) button.Tile.Show(entry.Card, CardInfoType);
        foreach (var section in Sections)
        {
            var own = Draft[section.Location];
            section.Cards = [.. own.Where(buttons.ContainsKey).Select(ButtonOf)];
            section.ShowCounts(own, own.FirstOrDefault(entry => Draft.HasTooManyOf(entry.Code)), Draft.SizeOf(section.Location));
            section.Collapse.OnCount(own.Count);
        }
        ButtonNoItem.Node.Active = entries.Count == 0;
        ButtonNoItem.SetButtonText(Loc.Text(Draft.Condition == Condition.Editable
            ? "This deck is empty. Find cards on the right and bring them here."
            : "This deck is empty."));
        ShowName();
        RefreshPanelStack();
        return buttons.Count == entries.Count;
    }

    private SelectionButton_CardInDeck MakeButton(DeckEntry entry)
    {
        var button = Template.Clone(TempView).Get<SelectionButton_CardInDeck>()!;
        button.deckView = this;
        button.Entry = entry;
        button.Node.Name = $"InDeck {entry.Card.Name}";
        button.Node.Active = true;
        return button;
    }

    private void ShowName()
    {
        var isEditable = Draft!.Condition == Condition.Editable;
        (InputDeckName.Node.Active, TextDeckName.Node.Active) = (isEditable, !isEditable);
        InputDeckName.SetText(Loc.DeckTitle(Draft.Name), tells: false);
        TextDeckName.Text = Loc.DeckTitle(Draft.Name);
    }
}
