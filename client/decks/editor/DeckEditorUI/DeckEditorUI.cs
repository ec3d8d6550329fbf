using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The deck editor's view. It connects the deck, the collection and the card panels, and is made anew for each deck.</summary>
public sealed partial class DeckEditorUI : ServantUI
{
    private const float ShowMatchSeconds = 0.45f, HideMatchSeconds = 0.4f;
    private const float NoticeInset = 568, MobileNoticeInset = 1050;

    private bool isLoaded, gotoAppearance;
    private SelectionButton_CardInDeck? lastSelectedCardInDeck;
    private SelectionButton_CardInCollection? lastSelectedCardInCollection;

    /// <summary>The card that it showed then: the grid gives the cell to another one when the list is scrolled.</summary>
    private int lastSelectedCodeInCollection;

    public enum ResponseRegion { Deck, Collection, Action }

    public DeckView DeckView { get; set; } = null!;

    public CardCollectionView CardCollectionView { get; set; } = null!;

    /// <summary>Inactive in the mobile layout.</summary>
    public CardDetailView CardDetailView { get; set; } = null!;

    public CardActionMenu CardActionMenu { get; set; } = null!;

    public SelectionButton_CardInfoType ButtonInfo { get; set; } = null!;

    public List<Node> OnlyWhileSideDecking { get; set; } = [];

    public List<Node> NotWhileSideDecking { get; set; } = [];

    public List<Node> OnlyWhileEditing { get; set; } = [];

    public List<Node> EditHints { get; set; } = [];

    /// <summary>Takes the place of <see cref="EditHints"/> while a deck from elsewhere is not saved yet.</summary>
    public Node SaveHint { get; set; } = null!;

    public List<Node> OnlyWhileViewing { get; set; } = [];

    /// <summary>These depend on the layout and the device, too.</summary>
    public List<Node> NotWhileViewing { get; set; } = [];

    public BookmarkMenus Bookmarks { get; } = new();

    /// <summary>The part that the pad's shortcuts apply to.</summary>
    public ResponseRegion _ResponseRegion
    {
        get;
        internal set
        {
            if (field == value) return;
            field = value;
            ShiftToResponseRegion();
        }
    }

    /// <summary>What was selected when the screen last had the input.</summary>
    internal Node? LastFocus { get; set; }

    /// <summary>The button that has opened the popup or menu just closed. Those of the collection lead on to the cards that they bring.</summary>
    internal Button? LastOpener =>
        LastFocus?.Get<Button>() is { CanBeUsed: true } button && LastFocus.Get<CardButton>() is null && !LastFocus.IsInside(CardCollectionView.Node)
            ? button
            : null;

    private static Program Game => Program.instance;

    private static bool IsSideDecking => DeckEditor.condition == DeckEditor.Condition.ChangeSide;

    /// <summary>Null until the deck is fully shown.</summary>
    private DeckDraft? Draft => DeckView.deckLoaded ? DeckView.Draft : null;

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        DeckView.Changed += RefreshShowingCardCount;
        DeckView.CardFocused += OnDeckCardFocused;
        DeckView.CardPressed += OnDeckCardPressed;
        DeckView.LeftToTheRight += CardCollectionView.SelectNearestCard;
        DeckView.ButtonDeck.SetClickEvent(OnDeckButtonClicked);
        DeckView.InputDeckName.Submitted.Add(_ => servant.Select(forced: false));
        DeckView.ButtonNoItem.SetSelectEvent(() => _ResponseRegion = ResponseRegion.Deck);
        foreach (var control in CardCollectionView.Node.GetInChildren<SelectionButton>(inactive: true).Where(control => control is not CardButton))
        {
            control.SetSelectEvent(() => _ResponseRegion = ResponseRegion.Collection);
            control.clickEvent.onLeftClick.Add(_ => _ResponseRegion = ResponseRegion.Collection);
        }
        Bookmarks.Changed += RefreshBookmarkViews;
        DataFolder.Current.GameData.HotReload.Reloaded += OnDataReloaded;
    }

    public override void ShowEvent()
    {
        if (RoomServant.FromHandTest) RoomServant.Origin = default;
        Game.ui_.SetCanvasMatch(DeckEditor.EditorMatch, ShowMatchSeconds);
        FitToScreen();
        PlaceNotices();
        if (!isLoaded) Load();
        else if (gotoAppearance) RefreshLook();
        gotoAppearance = false;
    }

    public override void HideEvent()
    {
        Game.ui_.SetCanvasMatch(1, HideMatchSeconds);
        Game.ToastQueue.FootInset = null;
        CardActionMenu.Hide();
    }

    /// <summary>Destroys the view, except during a hand test or a visit to the appearance screen, which the unsaved changes have to survive.</summary>
    public override void AfterHideEvent()
    {
        if (gotoAppearance || RoomServant.FromHandTest) return;
        if (Game.deckEditor.HasUnsavedChanges) Draft?.SaveApart(); // a room has called the player away, or has ended
        Dispose();
    }

    public override void LayoutEvent()
    {
        FitToScreen();
        if (Game.deckEditor.showing) PlaceNotices();
        DeckView.RefreshPanelStack();
        CardCollectionView.RefreshLayout();
        ShowCarryHint();
    }

    public void Dispose() => Node.Destroy();

    public void ShowDetail(IReadOnlyList<int> codes, int index)
    {
        if (CardDetailView.Node.Active) CardDetailView.ShowCard(codes, index);
    }

    public void SelectLastDeckViewItem()
    {
        _ResponseRegion = ResponseRegion.Deck;
        var card = lastSelectedCardInDeck is { IsDestroyed: true } removed ? DeckView.CardNear(removed.Entry.Location, removed.index) : lastSelectedCardInDeck;
        if (card is { IsActive: true }) DeckView.SelectInSight(card);
        else DeckView.SelectDefaultItem();
    }

    public void SelectLastCollectionViewItem()
    {
        _ResponseRegion = ResponseRegion.Collection;
        if (ReturnToCollectionCard() is { } card) CardCollectionView.SelectItemByIndex(card.index);
        else CardCollectionView.SelectDefaultItem();
    }

    /// <summary>Leads the focus from the deck to the collection, or back.</summary>
    public void ChangePanel()
    {
        if (_ResponseRegion == ResponseRegion.Collection) SelectLastDeckViewItem();
        else SelectLastCollectionViewItem();
    }

    /// <summary>Opens the menu on the card last selected in the current region.</summary>
    public void ShowCardActionMenu()
    {
        if (_ResponseRegion == ResponseRegion.Deck && lastSelectedCardInDeck is { IsActive: true } inDeck)
        {
            CardCollectionView.AddHistoryCards(inDeck.Entry.Code);
            ShowCardActionMenu(DeckView.GetAllCardCodes(), inDeck.GetIndex());
        }
        else if (_ResponseRegion == ResponseRegion.Collection && ReturnToCollectionCard() is { } inList)
        {
            AddToHistoryFromCollection(inList.CardCode);
            ShowCardActionMenu(CardCollectionView.printedCards, inList.index);
        }
    }

    public void ShowCardActionMenu(IReadOnlyList<int> codes, int index)
    {
        CardActionMenu.Open(codes, index, _ResponseRegion);
        _ResponseRegion = ResponseRegion.Action;
    }

    public void ShowRelatedCard(Card data)
    {
        CardActionMenu.ExitMark = ResponseRegion.Collection;
        CardActionMenu.Hide();
        CardCollectionView.ShowRelatedCard(data);
    }

    public void ChangeRarity(int code, CardRarity.Rarity rarity)
    {
        CardRarity.SetRarity(code, rarity);
        RefreshCardPanels();
        DeckView.RefreshRarity(code);
        CardCollectionView.RelatedCard.RefreshRarity(code);
        foreach (var cell in CardCollectionView.Cells) cell.Tile.Face.RefreshRarity(code);
    }

    /// <summary>Switches between the badges for details and for pools.</summary>
    [Contract] public void SetCardInfoType() =>
        Game.deckEditor.SetCardInfoType(
            DeckEditor.cardInfoType == DeckEditor.CardInfoType.Detail ? DeckEditor.CardInfoType.Pool : DeckEditor.CardInfoType.Detail);

    /// <summary>Goes through all badges.</summary>
    public void ShowNextBadges() =>
        Game.deckEditor.SetCardInfoType((DeckEditor.CardInfoType)(((int)DeckEditor.cardInfoType + 1) % Enum.GetValues<DeckEditor.CardInfoType>().Length));

    internal void ApplyCardInfoType()
    {
        DeckView.SetCardInfoType(DeckEditor.cardInfoType);
        foreach (var cell in CardCollectionView.Cells) cell.Tile.ShowBadges(DeckEditor.cardInfoType);
        RefreshShowingCardCount();
    }

    /// <summary>Shows the deck that the screen holds.</summary>
    internal void Load()
    {
        isLoaded = true;
        foreach (var part in OnlyWhileSideDecking) part.Active = IsSideDecking;
        foreach (var part in NotWhileSideDecking) part.Active = !IsSideDecking;
        foreach (var part in OnlyWhileEditing) part.Active = !IsSideDecking && !Game.deckEditor.IsViewOnly;
        foreach (var part in OnlyWhileViewing) part.Active = Game.deckEditor.IsViewOnly;
        if (Game.deckEditor.IsViewOnly) NotWhileViewing.ForEach(part => part.Active = false);
        ShowHints();
        ShiftToResponseRegion();
        ApplyCardInfoType();
        if (DeckEditor.Deck is not null) PrintDeck();
        else if (DeckEditor.condition == DeckEditor.Condition.OnlineDeck) LoadOnlineDeckAsync().Forget();
        CardCollectionView.Open();
        ShowCarryHint();
    }

    protected override void OnDestroyed()
    {
        DataFolder.Current.GameData.HotReload.Reloaded -= OnDataReloaded;
        base.OnDestroyed();
    }

    /// <summary>Keeps notices off the search: they stand at the foot of the deck, over the hints on keys.</summary>
    private static void PlaceNotices() => Game.ToastQueue.FootInset = DeckEditor.UseMobileLayout ? MobileNoticeInset : NoticeInset;

    private void ShowHints()
    {
        var isEditing = !IsSideDecking && !Game.deckEditor.IsViewOnly;
        EditHints.ForEach(hint => hint.Active = isEditing && DeckEditor.DeckIsFromLocal);
        SaveHint.Active = isEditing && !DeckEditor.DeckIsFromLocal;
    }

    private void PrintDeck()
    {
        var condition = IsSideDecking
            ? DeckView.Condition.ChangeSide
            : DeckEditor.DeckIsFromLocal ? DeckView.Condition.Editable : DeckView.Condition.NonEditable;
        DeckView.PrintDeck(DeckEditor.Deck!, DeckEditor.DeckName, condition);
        if (Game.deckEditor.TakeRestoring() is { } kept) DeckView.Draft!.Restore(kept);
        if (DeckView.GetAllCardCodes() is { Count: > 0 } codes) ShowDetail(codes, DeckView.GetFirstShown());
        SetDeckButtonText();
        if (DeckEditor.DeckIsFromLocal) ShowPublicStateAfterUpload(DeckView.Draft!).Forget(); // the sync of the login may still be running
        if (!IsSideDecking) RefreshOverHeaderIconsAsync().Forget();
    }

    private void ShiftToResponseRegion()
    {
        DeckView.SetCursor(_ResponseRegion == ResponseRegion.Deck);
        CardCollectionView.SetCursor(_ResponseRegion == ResponseRegion.Collection);
    }

    private void RefreshShowingCardCount()
    {
        foreach (var cell in CardCollectionView.Cells) cell.RefreshCountIcon();
        ButtonInfo.Show(DeckEditor.cardInfoType, DeckView.Draft?.GetVexillumCredits() ?? 0);
        RefreshCardPanels();
    }

    private void RefreshBookmarkViews()
    {
        CardCollectionView.RefreshBookmarks();
        RefreshCardPanels();
    }

    private void RefreshCardPanels()
    {
        CardDetailView.Info.RefreshMenu();
        CardActionMenu.Info.RefreshMenu();
    }

    private void OnDataReloaded()
    {
        if (!isLoaded) return;
        DeckView.Draft?.ReloadCards();
        CardCollectionView.RefreshCurrentArea();
        CardDetailView.Info.Step(0);
    }
}
