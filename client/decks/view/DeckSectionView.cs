using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using DeckLocation = Corvane3.UI.DeckView.DeckLocation;

namespace Corvane3.UI;

/// <summary>The panel of the main, extra or side deck: a header with counts that collapses it, and the cards.</summary>
public sealed class DeckSectionView : Component, IFlat
{
    private const float BottomPadding = 20;

    private DeckSectionCollapse? collapse;

    public DeckLocation Location { get; set; }

    public UIHover DropZone { get; set; } = null!;

    public RectTransform Header { get; set; } = null!;

    public RectTransform Content { get; set; } = null!;

    public Label Chevron { get; set; } = null!;

    public Label Count { get; set; } = null!;

    public Label Kinds { get; set; } = null!;

    public Label Credits { get; set; } = null!;

    public DeckGrid Grid { get; private set; }

    public DeckSectionCollapse Collapse => collapse ??= new DeckSectionCollapse(Location);

    /// <summary>The section's cards, in order.</summary>
    [NotCopied]
    public List<SelectionButton_CardInDeck> Cards { get; set; } = [];

    public void Toggle()
    {
        Collapse.Toggle();
        Sounds.PlaySE("SE_MENU_SELECT_01");
        Node.GetInParents<DeckView>()!.RefreshPanelStack();
    }

    public void ShowCounts(IReadOnlyList<DeckEntry> entries, DeckEntry? tooMany, (int Least, int Most) size)
    {
        var missing = entries.Count(entry => entry.IsMissing);
        var (isShort, isOver) = (entries.Count < size.Least, entries.Count > size.Most);
        Count.Text = isShort ? $"{entries.Count} / {size.Least}" : isOver ? $"{entries.Count} / {size.Most}" : $"{entries.Count}";
        var usual = Location == DeckLocation.MainDeck ? "ready" : "ivory";
        Count.Tint = Node.Theme.Color(isOver || tooMany is not null ? "refusal" : isShort || missing > 0 ? "attention" : usual);
        var kinds = entries.Where(entry => !entry.IsMissing).CountBy(entry => KindOf(entry.Card)).Where(kind => kind.Key.Name != "")
            .OrderBy(kind => kind.Key.Order).Select(kind => $"{kind.Key.Name} {kind.Value}");
        if (missing > 0) kinds = kinds.Prepend(Loc.Text(missing == 1 ? "1 card is missing" : "[?] cards are missing", missing));
        Kinds.Text = tooMany is null ? string.Join("   ", kinds) : Loc.Text("Too many copies of “[?]”", tooMany.Card.Name ?? "");
        Credits.Text = $"{Loc.Text("Vexillum Points")} {entries.Sum(entry => entry.Card.GetCredit())}";
    }

    /// <summary>Places the panel this far below the top of the stack and its cards in their slots. Returns the panel's height.</summary>
    public float Arrange(float top, int count, int mainCount, float width, bool glide)
    {
        Grid = DeckGrid.For(Location, count, mainCount, PropertyOverrider.NeedMobileLayout(), width);
        Chevron.Text = Collapse.IsCollapsed ? "+" : "–";
        Content.Node.Active = !Collapse.IsCollapsed;
        Rect!.AnchoredPosition = new Vector2(0, -top);
        Rect.SizeDelta = Rect.SizeDelta with { Y = Header.Height + (Collapse.IsCollapsed ? 0 : Grid.Height + BottomPadding) };
        for (var i = 0; i < Cards.Count; i++) Cards[i].PlaceIn(Content.Node, i, Grid, glide);
        return Rect.SizeDelta.Y;
    }

    private (int Order, string Name) KindOf(Card card)
    {
        if (Location != DeckLocation.ExtraDeck)
            return card.HasType(CardType.Spell) ? (1, Loc.Text("Spell"))
                : card.HasType(CardType.Trap) ? (2, Loc.Text("Trap"))
                : (0, Loc.Text("Monster"));
        return card.HasType(CardType.Fusion) ? (0, Loc.Text("Fusion"))
            : card.HasType(CardType.Synchro) ? (1, Loc.Text("Synchro"))
            : card.HasType(CardType.Xyz) ? (2, Loc.Text("Xyz"))
            : card.HasType(CardType.Link) ? (3, Loc.Text("Link"))
            : (4, "");
    }
}
