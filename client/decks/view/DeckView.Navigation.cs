using System.Numerics;
using Corvane3.Engine.Events;
using Corvane3.Utility;

namespace Corvane3.UI;

/// <summary>Where keys and pad lead within the deck. Collapsed and empty sections are skipped.</summary>
public sealed partial class DeckView
{
    private IEnumerable<SelectionButton_CardInDeck> VisibleCards => Sections.Where(IsOpen).SelectMany(section => section.Cards);

    public void SelectDefaultItem()
    {
        if (VisibleCards.FirstOrDefault() is { } first) SelectInSight(first);
        else if (ButtonNoItem.IsActive) ButtonNoItem.Selectable!.Select();
        else SelectNameField();
    }

    /// <summary>Selects the card and scrolls to it, or Enter would remove one that nobody sees.</summary>
    public void SelectInSight(SelectionButton_CardInDeck card)
    {
        ScrollTo(card);
        card.Selectable!.Select();
    }

    /// <summary>Prefers a card in the same row as the world position.</summary>
    public void SelectNearestCard(Vector3 position)
    {
        if (CardButton.Nearest(VisibleCards, position, 'x') is { } card) card.SelectByKeys();
        else SelectDefaultItem();
    }

    /// <summary>What has taken the place of a removed card, else the card before that place.</summary>
    public SelectionButton_CardInDeck? CardNear(DeckLocation location, int index)
    {
        var section = SectionOf(location);
        return IsOpen(section)
            ? section.Cards[Math.Min(index, section.Cards.Count - 1)]
            : Sections.TakeWhile(other => other != section).LastOrDefault(IsOpen)?.Cards[^1];
    }

    public void SelectNear(DeckLocation location, int index)
    {
        if (CardNear(location, index) is { } card) card.Selectable!.Select();
        else SelectDefaultItem();
    }

    /// <summary>Shows that the pad is in the deck, and which of its buttons work there.</summary>
    public void SetCursor(bool selected)
    {
        CursorWindowSelect.Show = selected;
        foreach (var icon in Node.GetInChildren<ShortcutIcon>(inactive: true)) icon.GroupShow = selected;
    }

    public void ScrollTo(SelectionButton_CardInDeck card) => ScrollRect.Node.Get<UIScrollToSelection>()!.VerticalScrollTo(card.Rect!);

    public void ActivateInputField() => InputDeckName.Edit();

    internal void Navigate(SelectionButton_CardInDeck from, MoveDirection direction)
    {
        var section = SectionOf(from.Entry.Location);
        var (index, count, columns) = (from.index, section.Cards.Count, section.Grid.Columns);
        var target = direction switch
        {
            MoveDirection.Left => index - 1,
            MoveDirection.Right => index + 1,
            MoveDirection.Up => index - columns,
            _ => Tools.InLastRow(index, count, columns) ? count : Math.Min(index + columns, count - 1),
        };
        if (direction == MoveDirection.Right && target == count && LeftToTheRight is { } leave) leave(from.Center);
        else if (target >= 0 && target < count) section.Cards[target].SelectByKeys();
        else if (GetNavigationTarget(section, direction, from.Center) is { } next) next.SelectByKeys();
        else if (direction == MoveDirection.Up && InputDeckName.IsActive) SelectNameField();
        else if (direction == MoveDirection.Up) from.Selectable!.MoveOn(direction);
    }

    private static bool IsOpen(DeckSectionView section) => section.Cards.Count > 0 && !section.Collapse.IsCollapsed;

    private SelectionButton_CardInDeck? GetNavigationTarget(DeckSectionView from, MoveDirection direction, Vector3 position)
    {
        var next = direction switch
        {
            MoveDirection.Up => Sections.TakeWhile(section => section != from).LastOrDefault(IsOpen),
            MoveDirection.Down => Sections.SkipWhile(section => section != from).Skip(1).FirstOrDefault(IsOpen),
            _ => null,
        };
        return CardButton.Nearest(next?.Cards ?? [], position, 'y');
    }

    private void SelectNameField()
    {
        if (InputDeckName.IsActive) Node.Tree!.Events.Focus.Select(InputDeckName.Node, SelectionCause.Move);
    }

    private DeckSectionView SectionOf(DeckLocation location) => Sections.First(section => section.Location == location);
}
