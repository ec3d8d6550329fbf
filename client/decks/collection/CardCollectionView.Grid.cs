using System.Globalization;
using System.Numerics;
using Corvane3.Data;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The grid of cards, and where keys and pad lead in it.</summary>
public sealed partial class CardCollectionView
{
    private const int Columns = 6;
    private const float DesktopPadding = 5, MobilePadding = 10;
    private static readonly Vector2 DesktopCell = new(78, 130), MobileCell = new(158, 239);

    private SuperScrollView? superScrollView;

    public ScrollArea CardList { get; set; } = null!;

    public Node Template { get; set; } = null!;

    /// <summary>Says why the grid is empty, and takes the focus meanwhile.</summary>
    public SelectionButton ButtonNoItem { get; set; } = null!;

    public Label TextCount { get; set; } = null!;

    public GamepadCursor CursorWindowSelect { get; set; } = null!;

    /// <summary>The codes in the grid, in order.</summary>
    public IReadOnlyList<int> printedCards { get; private set; } = [];

    /// <summary>The cells of the rows in sight and of a few more; others have none.</summary>
    public IEnumerable<SelectionButton_CardInCollection> Cells =>
        superScrollView?.gameObjects.Select(cell => cell.Get<SelectionButton_CardInCollection>()!) ?? [];

    private static Vector2 CellSize => DeckEditor.UseMobileLayout ? MobileCell : DesktopCell;

    public void RefreshLayout() => superScrollView?.SetItemSize(CellSize.X, CellSize.Y);

    public void SelectDefaultItem()
    {
        if (superScrollView?.EnsureIndexVisible(0) is { } first) first.Get<Control>()!.Select();
        else ButtonNoItem.Selectable!.Select();
    }

    /// <summary>Prefers a card in the same row as the world position.</summary>
    public void SelectNearestCard(Vector3 position)
    {
        if (CardButton.Nearest(Cells, position, 'x') is { } cell) SelectItemByIndex(cell.index);
        else SelectDefaultItem();
    }

    public void SelectItemByIndex(int index) => superScrollView!.EnsureIndexVisible(index)?.Get<CardButton>()!.SelectByKeys();

    /// <summary>Shows that the pad is in the collection, and which of its buttons work there.</summary>
    public void SetCursor(bool selected)
    {
        CursorWindowSelect.Show = selected;
        foreach (var icon in Node.GetInChildren<ShortcutIcon>(inactive: true)) icon.GroupShow = selected;
    }

    internal void Navigate(SelectionButton_CardInCollection from, MoveDirection direction)
    {
        var target = direction switch
        {
            MoveDirection.Left => from.index - 1,
            MoveDirection.Right => from.index + 1,
            MoveDirection.Up => from.index - Columns,
            _ => Math.Min(from.index + Columns, printedCards.Count - 1),
        };
        if (target >= 0) SelectItemByIndex(target);
        else if (direction == MoveDirection.Left) Editor.DeckView.SelectNearestCard(from.Center);
        else from.Selectable!.MoveOn(direction);
    }

    private void PrintCards(bool scrollsToTop, List<int> cards)
    {
        printedCards = cards;
        ButtonNoItem.Node.Active = cards.Count == 0;
        ButtonNoItem.SetButtonText(EmptyText());
        TextCount.Text = Loc.Text("Cards: [?]", $"{cards.Count}");
        Rect!.LayoutNow();
        var padding = DeckEditor.UseMobileLayout ? MobilePadding : DesktopPadding;
        superScrollView ??= new SuperScrollView(Columns, CellSize.X, CellSize.Y, padding, padding, Template, ItemOnListRefresh, CardList);
        var selected = Node.Tree!.Events.Focus.Selected;
        var keepsFocus = selected is { ActiveInTree: true } && !selected.IsInside(CardList.Node) && selected != InputSearch.Node;
        var rows = cards.ConvertAll(code => new[] { code.ToString(CultureInfo.InvariantCulture) });
        if (scrollsToTop) superScrollView.Print(rows);
        else superScrollView.Update(rows);
        if (!keepsFocus && Editor._ResponseRegion == DeckEditorUI.ResponseRegion.Collection && UserInput.NeedDefaultSelect()) SelectDefaultItem();
    }

    private string EmptyText() => area switch
    {
        Area.History when IsSideDecking => Loc.Text("Your opponent showed no card in the last duel."),
        Area.History => Loc.Text("Cards that you look at will be listed here."),
        Area.Bookmark when CardRarity.GetBookCards().Count == 0 => Loc.Text("Cards that you mark as favourites will be listed here."),
        Area.Collection when CardSearch.NameOnly && lastSearchedText != "" && !Query.IsFiltered =>
            Loc.Text("No card has such a name.@nPress “[?]” to search the texts, too.", CardSearch.ModeLabel()),
        _ => Loc.Text("No card matches.@nTry other words, or clear the filter."),
    };

    private void ItemOnListRefresh(string[] row, Node item)
    {
        var cell = item.Get<SelectionButton_CardInCollection>()!;
        cell.cardCollectionView = this;
        cell.SetCard(int.Parse(row[0], CultureInfo.InvariantCulture));
    }
}
