using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Adds to a <see cref="CardSheet"/> what deck building needs: paging, pools, and in the deck editor the copies and the card's menu.</summary>
public sealed class CardInfoManager : Component, IFlat
{
    private const int BlitzformPool = 512;

    private IReadOnlyList<int> codes = [];
    private int index;

    public CardSheet Sheet { get; set; } = null!;

    public Label Pools { get; set; } = null!;

    public Node Paging { get; set; } = null!;

    /// <summary>Hidden outside the deck editor.</summary>
    public Node MenuArea { get; set; } = null!;

    public Label TextCardNumValue { get; set; } = null!;

    public SelectionToggle ToggleBookMark { get; set; } = null!;

    public SelectionButton ButtonRelatedCard { get; set; } = null!;

    public SelectionButton ButtonLists { get; set; } = null!;

    public SelectionButton ButtonAddCard { get; set; } = null!;

    public SelectionButton ButtonRemoveCard { get; set; } = null!;

    public Card? Card { get; private set; }

    private DeckEditorUI? Editor => Node.GetInParents<DeckEditorUI>();

    /// <summary>Shows one card of a list that can be paged through.</summary>
    public void SetCards(IReadOnlyList<int> list, int start)
    {
        (codes, index) = (list, start);
        Paging.Active = list.Distinct().Count() > 1;
        Step(0);
    }

    /// <summary>Pages round and round. One step passes all copies of a card that lie together, since they look the same.</summary>
    public void Step(int steps)
    {
        if (codes.Count == 0) return;
        do index = (index + steps + codes.Count) % codes.Count;
        while (steps != 0 && codes[index] == Card?.Id && codes.Any(code => code != Card.Id));
        Card = CardsManager.Get(codes[index]);
        Sheet.Show(Card, CardSheet.ForColumn(Card.GetDescription(withSetName: true)));
        Pools.Text = string.Join(" · ", PoolsOf(Card));
        MenuArea.Active = Editor is not null;
        if (MenuArea.Active) ButtonRelatedCard.SetInteractable(CardsManager.HasRelatedCards(Card.Id));
        RefreshMenu();
    }

    /// <summary>Follows a change of the deck, the bookmarks or a rarity.</summary>
    public void RefreshMenu()
    {
        if (Card is null || Editor is not { } editor) return;
        var copies = editor.DeckView.GetCardCount(Card.Id);
        TextCardNumValue.Text = Loc.Text("In deck: [?]", $"{copies}");
        TextCardNumValue.Tint = Node.Theme.Color(editor.DeckView.Draft?.HasTooManyOf(Card.Id) == true ? "refusal" : "ivory");
        var canEdit = editor.DeckView.Draft?.CanEditCard(showToast: false) != false;
        ButtonAddCard.SetInteractable(canEdit);
        if (copies == 0 && ButtonRemoveCard.selected && UserInput.NeedDefaultSelect()) ButtonAddCard.Selectable!.Select(); // the other one takes no keys now
        ButtonRemoveCard.SetInteractable(canEdit && copies > 0);
        ToggleBookMark.SetQuietly(CardRarity.CardBookmarked(Card.Id));
        foreach (var toggle in Node.GetInChildren<SelectionToggle_Rarity>(inactive: true)) toggle.SetQuietly(toggle.rarity == CardRarity.GetRarity(Card.Id));
        Sheet.Face.RefreshRarity(Card.Id);
    }

    public void OnEnlarge() => Program.instance.ui_.ShowCardInfoDetail(codes, index);

    /// <summary>Opens the large menu, which has the rarities too.</summary>
    public void OnCardMenu() => Editor!.ShowCardActionMenu(codes, index);

    protected override void OnCreated()
    {
        ToggleBookMark.SetToggleOnEvent(() => Editor!.Bookmarks.BookmarkCard(Card!.Id));
        ToggleBookMark.SetToggleOffEvent(() => Editor!.Bookmarks.UnbookmarkCard(Card!.Id));
        ToggleBookMark.SetRightClickEvent(ShowLists);
        ButtonLists.SetClickEvent(ShowLists);
        ButtonAddCard.SetClickEvent(() => Editor!.AddCard(Card!));
        ButtonRemoveCard.SetClickEvent(() => Editor!.RemoveCard(Card!));
        ButtonRelatedCard.SetClickEvent(() => Editor!.ShowRelatedCard(Card!));

        void ShowLists() => Editor!.Bookmarks.ShowBookmarkListSelection(Card!.Id, Editor.CardCollectionView.area == CardCollectionView.Area.Bookmark);
    }

    /// <summary>Where a card is released is told only if it is not in both of the usual pools.</summary>
    internal static IEnumerable<string> PoolsOf(Card card)
    {
        const int usual = (int)(CardPool.Kel | CardPool.Ves);
        CardPool[] regions = (card.Ot & usual) == usual ? [] : [CardPool.Kel, CardPool.Ves, CardPool.Hanq];
        foreach (var pool in regions.Append(CardPool.DIY))
            if ((card.Ot & (int)pool) != 0) yield return $"{pool}";
        if ((card.Ot & BlitzformPool) != 0) yield return "BTF";
        if (card.isPre) yield return "PRE";
    }
}
