using System.Numerics;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The part of the deck editor where cards are found: search results or related cards, bookmarks, and the history.</summary>
public sealed partial class CardCollectionView : UIWidget
{
    private Card? relatedCardData;
    private string lastSearchedText = "", lastList = "";

    public enum Area { Collection, Bookmark, History }

    public List<SelectionToggle_CardCollectionTab> Tabs { get; set; } = [];

    public Node FilterAndSortArea { get; set; } = null!;

    public TextInput InputSearch { get; set; } = null!;

    public SelectionButton ButtonSearch { get; set; } = null!;

    /// <summary>Lit while a filter or a pack is in force.</summary>
    public Node FilterMark { get; set; } = null!;

    public SelectionButton ButtonSort { get; set; } = null!;

    public Node RelatedArea { get; set; } = null!;

    public CardRawImageHandler RelatedCard { get; set; } = null!;

    public Label TextRelatedCard { get; set; } = null!;

    public SelectionButton ButtonBookmarkList { get; set; } = null!;

    public DropArea DropArea { get; set; } = null!;

    public Area area { get; private set; }

    public bool showingRelatedCards => area == Area.Collection && relatedCardData is not null;

    public DeckEditorUI Editor => Node.GetInParents<DeckEditorUI>()!;

    private static CollectionQuery Query => Program.instance.deckEditor.Query;

    private static bool IsSideDecking => DeckEditor.condition == DeckEditor.Condition.ChangeSide;

    /// <summary>Opens on the tab that was used last; while side-decking on the history, which holds the opponent's cards.</summary>
    public void Open()
    {
        CardSearch.Reset();
        relatedCardData = null;
        ShowArea(IsSideDecking ? Area.History : Query.LastArea);
    }

    public void ShowArea(Area shown)
    {
        area = shown;
        if (!IsSideDecking) Query.LastArea = shown;
        foreach (var tab in Tabs) tab.Show(shown);
        RefreshCurrentArea();
    }

    public void OnTabRight()
    {
        Sounds.PlaySE("SE_MENU_SELECT_01");
        ShowArea(SelectionToggle_CardCollectionTab.After(area));
    }

    /// <summary>Searches and prints the current tab again.</summary>
    public void RefreshCurrentArea(bool scrollsToTop = true)
    {
        (lastSearchedText, lastList) = (InputSearch.Text, CardRarity.GetCurrentBookListName());
        RefreshToolArea();
        PrintCards(scrollsToTop, area switch
        {
            Area.History => [.. DeckEditor.historyCards],
            Area.Bookmark => Query.Find(lastSearchedText, CardRarity.GetBookCards()),
            _ when relatedCardData is not null => CardsManager.RelatedSearch(relatedCardData.Id).ConvertAll(card => card.Id),
            _ => Query.Find(lastSearchedText),
        });
    }

    /// <summary>Follows a change of the bookmarks or of the active list.</summary>
    public void RefreshBookmarks()
    {
        if (area == Area.Bookmark) RefreshCurrentArea(scrollsToTop: CardRarity.GetCurrentBookListName() != lastList);
        else RefreshToolArea();
    }

    public void OnSearchEndEdit(string text)
    {
        if (text != lastSearchedText) RefreshCurrentArea();
    }

    public void ToggleSearchMode()
    {
        CardSearch.Toggle();
        RefreshCurrentArea();
    }

    public void ActivateInputField() => InputSearch.Edit();

    /// <summary>The keys are meant for the cards from here on, and no longer for the next search.</summary>
    public void LeaveKeysToCards()
    {
        if (Node.Tree!.Events is { } events && events.Awaiting == InputSearch) events.Awaiting = null;
    }

    public void ShowFilters() => Ui.ShowPopup<PopupSearchFilter>("Popup/PopupSearchFilter.prefab", popup => popup.Prepare(Query, OnQueryChanged));

    public void ShowSortOrder() => Ui.ShowPopup<PopupSearchOrder>("Popup/PopupSearchOrder.prefab", popup => popup.Prepare(Query, OnQueryChanged));

    /// <summary>Clears the search text too.</summary>
    public void ResetFilters()
    {
        (Query.filters, Query.packName, InputSearch.Text) = ([], "", "");
        RefreshCurrentArea();
    }

    public void ShowBookmarkListMenu() => Editor.Bookmarks.ShowBookmarkListMenu();

    public void ShowRelatedCard(Card data)
    {
        relatedCardData = data;
        RelatedCard.SetCard(data);
        TextRelatedCard.Text = Loc.Text("Cards related to “[?]”", data.Name ?? "");
        ShowArea(Area.Collection);
    }

    public void ShowRelatedSource() => Editor.ShowDetail([relatedCardData!.Id], 0);

    public void HideRelatedCard()
    {
        relatedCardData = null;
        RefreshCurrentArea();
    }

    /// <summary>Moves the codes to the front of the history, so that the last one comes first.</summary>
    public void AddHistoryCards(params IEnumerable<int> codes)
    {
        if (IsSideDecking) return;
        foreach (var code in codes)
        {
            DeckEditor.historyCards.Remove(code);
            DeckEditor.historyCards.Insert(0, code);
        }
        if (area == Area.History) RefreshCurrentArea();
    }

    /// <summary>Shows what dropping this card of the deck on the collection would do.</summary>
    public void ShowDropArea(int code)
    {
        List<string> labels = DeckEditor.UseMobileLayout ? [UIHover.LABEL_MAINDECK, UIHover.LABEL_EXTRADECK, UIHover.LABEL_SIDEDECK] : [];
        if (area == Area.Bookmark) labels.Add(CardRarity.CardBookmarked(code) ? UIHover.LABEL_CANNOTADDBOOKMARK : UIHover.LABEL_ADDBOOKMARK);
        else if (!IsSideDecking) labels.Add(UIHover.LABEL_REMOVEDECK);
        DropArea.Show(labels);
    }

    /// <summary>The world position that removed cards fly to.</summary>
    public Vector3 GetRubbishBinPositon() => (area == Area.Collection ? CardList.Rect! : Tabs[0].Rect!).WorldPosition;

    protected override void OnCreated()
    {
        base.OnCreated();
        InputSearch.Submitted.Add(GoToHits);
    }

    /// <summary>
    /// Enter leads from the field to the first hit, wherever the focus was before. Without any, other words can be typed at once; so they can while the
    /// mouse that has chosen the field rests there.
    /// </summary>
    private void GoToHits(string text)
    {
        OnSearchEndEdit(text);
        if (InputSearch.IsHovered) Node.Tree!.Events.Awaiting = InputSearch;
        if (printedCards.Count > 0) SelectDefaultItem();
        else ActivateInputField();
    }

    private void OnQueryChanged()
    {
        if (this.Alive()) RefreshCurrentArea();
    }

    private void RefreshToolArea()
    {
        FilterAndSortArea.Active = area != Area.History && !showingRelatedCards;
        RelatedArea.Active = showingRelatedCards;
        ButtonBookmarkList.Node.Active = area == Area.Bookmark;
        FilterMark.Active = Query.IsFiltered;
        ButtonSearch.SetButtonText(CardSearch.ModeLabel());
        ButtonSort.SetButtonText(SelectionToggle_SearchOrder.GetSortText(Query.SortOrder));
        ButtonBookmarkList.SetButtonText(BookmarkMenus.GetBookmarkDropdownButtonText());
        Tabs[(int)Area.Bookmark].SetButtonText($"{Loc.Text("Favourites")} ({CardRarity.GetBookCards().Count})");
    }
}
