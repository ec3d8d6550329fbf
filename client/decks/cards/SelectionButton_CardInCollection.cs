using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>One cell of the collection's grid, with a mark for each copy in the deck. The grid reuses it for other cards.</summary>
public sealed class SelectionButton_CardInCollection : CardButton
{
    private Card? card;

    public List<Graphic> CopyMarks { get; set; } = [];

    [NotCopied]
    public CardCollectionView cardCollectionView { get; set; } = null!;

    public int CardCode { get; private set; }

    public override Card Card => card!;

    protected override bool CanBeDragged => DeckEditor.condition != DeckEditor.Condition.ChangeSide;

    public void SetCard(int code)
    {
        if (card is null || code != CardCode) (CardCode, card) = (code, CardsManager.Get(code));
        Node.Name = $"InList {Card.Name}";
        Tile.Show(Card, DeckEditor.cardInfoType);
        RefreshCountIcon();
    }

    public void RefreshCountIcon()
    {
        var count = cardCollectionView.Editor.DeckView.GetCardCount(CardCode);
        var allowed = DeckDraft.AllowedCopies(CardCode);
        var isAtLimit = count == allowed && allowed < DeckLimits.Copies;
        var color = Node.Theme.Color(count > allowed ? "refusal" : isAtLimit ? "attention" : "ivory");
        foreach (var (i, mark) in CopyMarks.Index()) (mark.Node.Active, mark.Tint) = (i < count, color);
        Node.Get<WordHint>()!.Count(count, count > allowed || isAtLimit ? DeckDraft.WhyTooMany(CardCode) : "");
    }

    protected override void Navigate(MoveDirection direction) => cardCollectionView.Navigate(this, direction);

    protected override void ReturnToSight() => cardCollectionView.SelectItemByIndex(index);

    protected override void OnFocused() => cardCollectionView.Editor.OnCollectionCardFocused(this);

    protected override void OnPressed(CardPress press) => cardCollectionView.Editor.OnCollectionCardPressed(this, press);
}
