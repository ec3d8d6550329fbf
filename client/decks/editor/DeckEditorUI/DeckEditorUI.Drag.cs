using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using DeckLocation = Corvane3.UI.DeckView.DeckLocation;

namespace Corvane3.UI;

/// <summary>Carrying a card with the pointer, and what dropping it does.</summary>
public sealed partial class DeckEditorUI
{
    private const float FlyAwayScale = 0.5f;

    /// <summary>The card that is dragged. Kept apart from the button, which the collection may reuse for another card meanwhile.</summary>
    private Card? dragged;
    private Func<DeckLocation, bool>? dropAllowed;

    /// <summary>The picture that follows the pointer.</summary>
    public CardRawImageHandler DragCard { get; set; } = null!;

    /// <summary>Shown on the dragged card where it cannot be dropped.</summary>
    public Node DragRefused { get; set; } = null!;

    /// <summary>Tells a finger how to carry a card, below the deck, until it has done so.</summary>
    public Node CarryHint { get; set; } = null!;

    public Vector3 GetDragCardPositon() => DragCard.Rect!.WorldPosition;

    internal void BeginDrag(CardButton source)
    {
        dragged = source.Card;
        DragCard.SetCard(dragged);
        DragCard.Node.Active = true;
        (UIHover.HoveringLabel, UserInput.Draging) = ("", true);
        if (source is SelectionButton_CardInDeck inDeck)
        {
            inDeck.SetLifted(true);
            CardCollectionView.ShowDropArea(inDeck.Entry.Code);
        }
        dropAllowed = source is SelectionButton_CardInDeck
            ? location => DeckDraft.CanSwitchPosition(dragged, location, showToast: false)
            : location => Draft?.CanAddCardToLocation(dragged, location, showToast: false) == true;
        DeckView.ShowDropZones(dropAllowed);
    }

    internal void MoveDragCard(Vector2 pixel)
    {
        if (DragCard.Node.Parent!.Rect!.FromScreen(pixel) is { } point) DragCard.Rect!.AnchoredPosition = point;
        DragRefused.Active = DeckView.DropTarget is { } target && !dropAllowed!(target.Location);
    }

    /// <param name="drop">False if the drag was cut short, which changes nothing.</param>
    internal void EndDrag(CardButton source, bool drop)
    {
        var (target, label) = (drop ? DeckView.DropTarget : null, UIHover.HoveringLabel);
        UserInput.Draging = DragCard.Node.Active = DragRefused.Active = false;
        CardCollectionView.DropArea.Hide();
        DeckView.HideDeckLocationTable();
        if (CarryHint.Active)
        {
            Config.Set(ClientOptions.CardCarried, true);
            ShowCarryHint();
        }
        if (source is SelectionButton_CardInDeck inDeck)
        {
            if (inDeck.Alive()) inDeck.SetLifted(false);
            if (drop) DragCardTo(inDeck, target, label);
        }
        else if (target is not var (location, index) || !LandFromCollection(Draft?.AddCard(dragged!, location, index), GetDragCardPositon()))
        {
            if (drop) FlyAway(dragged!, GetDragCardPositon(), source.Center);
        }
    }

    private void ShowCarryHint()
    {
        if (!DeckEditor.UseMobileLayout && !CarryHint.Active) return;
        CarryHint.Active = DeckEditor.UseMobileLayout && !Game.deckEditor.IsViewOnly && (IsSideDecking || !Config.Get(ClientOptions.CardCarried));
        CarryHint.Get<Label>()!.Text = Loc.Text(IsSideDecking
            ? "Hold a card to carry it into or out of the Side Deck." // its buttons do nothing here
            : "Tap a card to see its buttons. Hold it to carry it.");
        DeckView.Rect!.OffsetMin = DeckView.Rect.OffsetMin with { Y = CarryHint.Active ? CarryHint.Rect!.Height : 0 };
    }

    private void DragCardTo(SelectionButton_CardInDeck card, (DeckLocation Location, int Index)? target, string label)
    {
        var (entry, position) = (card.Entry, GetDragCardPositon());
        if (target is var (location, index))
        {
            if (location != entry.Location || index != int.MaxValue) Draft?.MoveCard(entry, location, index);
        }
        else if (label == UIHover.LABEL_ADDBOOKMARK) Bookmarks.BookmarkCard(entry.Code);
        else if (label == UIHover.LABEL_CANNOTADDBOOKMARK) Bookmarks.UnbookmarkCard(entry.Code);
        else if (label == UIHover.LABEL_REMOVEDECK && Remove(entry))
        {
            FlyAway(entry.Card, position, position);
            return;
        }
        card.MoveToParent(position);
    }

    /// <summary>Lets a picture of the card fly between two world positions and fade.</summary>
    private void FlyAway(Card card, Vector3 from, Vector3 to)
    {
        var (ghost, seconds) = (DragCard.Node.Clone(DragCard.Node.Parent), Node.Theme.Number("swing"));
        ghost.Active = true;
        ghost.Get<CardRawImageHandler>()!.SetCard(card);
        ghost.Rect!.WorldPosition = from;
        ghost.Rect.MoveInWorldTo(to, seconds).Eased(Ease.OutCubic).OnRealTime();
        ghost.Rect.ScaleTo(FlyAwayScale, seconds).Eased(Ease.InCubic).OnRealTime();
        ghost.Get<Picture>()!.FadeTo(0, seconds).Eased(Ease.InCubic).OnRealTime().OnComplete(() => ghost.Destroy());
    }
}
