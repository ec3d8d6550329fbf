using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>One card of a <see cref="DeckView"/>. Its picture glides to its slot whenever the deck is rearranged.</summary>
public sealed class SelectionButton_CardInDeck : CardButton
{
    private const float DragScale = 1.7f, MobileDragScale = 1.3f;

    private Vector2? slot;
    private Tween? glide, flight;

    /// <summary>The number on the showcase mark.</summary>
    public Label PickupText { get; set; } = null!;

    [NotCopied]
    public DeckView deckView { get; set; } = null!;

    [NotCopied]
    public DeckEntry Entry { get; set; } = null!;

    public override Card Card => Entry.Card;

    /// <summary>The showcase slot, 0 to 2; -1 if the card is not marked.</summary>
    public int pickupIndex { get; private set; } = -1;

    public bool picked => pickupIndex >= 0;

    /// <summary>The card is being carried, so its slot looks empty.</summary>
    public bool IsLifted => !Tile.Node.Active;

    protected override bool CanBeDragged => deckView.Draft!.Condition is DeckView.Condition.Editable or DeckView.Condition.ChangeSide;

    private float Seconds => Node.Theme.Number("cardGlide");

    /// <summary>The position among all cards of the deck.</summary>
    public int GetIndex() => Math.Max(0, deckView.cards.IndexOf(this));

    public void PrePickThis(int pickupSlot) => (pickupIndex, PickupText.Text, PickupText.Node.Parent!.Active) = (pickupSlot, $"{pickupSlot + 1}", true);

    public void DepickupThis() => (pickupIndex, PickupText.Node.Parent!.Active) = (-1, false);

    public void SetLifted(bool isLifted)
    {
        Land();
        Tile.Node.Active = !isLifted;
    }

    /// <summary>Lets the picture shrink into its slot.</summary>
    public void PlayBirthAnimation() => MoveToParent(Rect!.WorldPosition);

    /// <summary>Lets the picture fly into its slot from a world position, outside the list's clip.</summary>
    public void MoveToParent(Vector3 position)
    {
        Land();
        if (!Node.ActiveInTree) return;
        TweenLifecycle.Kill(glide);
        var (picture, scale) = (Tile.Rect!, DeckEditor.UseMobileLayout ? MobileDragScale : DragScale);
        Tile.Node.SetParent(deckView.TempView);
        Show(0);
        flight = Tween.Between(0f, 1f, Seconds, Show).Eased(Ease.OutCubic).OnRealTime().For(this).OnComplete(Land);

        void Show(float share)
        {
            picture.WorldPosition = Vector3.Lerp(position, Rect!.WorldPosition, share);
            picture.Scale = new Vector3(float.Lerp(scale, 1, share));
        }
    }

    protected override void Navigate(MoveDirection direction) => deckView.Navigate(this, direction);

    internal void PlaceIn(Node grid, int position, DeckGrid layout, bool glides)
    {
        var (target, isNew) = (layout.SlotOf(position), slot is null);
        var isMoved = target != slot || Node.Parent != grid;
        if (Node.Parent != grid) Node.SetParent(grid, keepWorld: !isNew);
        (index, Node.Order, slot) = (position, position, target);
        Rect!.SizeDelta = Tile.Rect!.SizeDelta = layout.Cell;
        if (!isMoved) return;
        TweenLifecycle.Kill(glide);
        var from = Tile.Rect.WorldPosition;
        Rect.AnchoredPosition = target;
        if (Tile.Node.Parent != Node) return; // it flies to the slot
        Tile.Rect.AnchoredPosition = Vector2.Zero;
        if (!glides || isNew || !Node.ActiveInTree) return;
        Tile.Rect.WorldPosition = from; // only the picture glides: quick clicks meet the card in its slot
        glide = Tile.Rect.AnchoredTo(Vector2.Zero, Seconds).Eased(Ease.OutCubic).OnRealTime();
    }

    protected override void ReturnToSight() => deckView.ScrollTo(this);

    protected override void OnFocused() => deckView.OnCardFocused(this);

    protected override void OnPressed(CardPress press) => deckView.OnCardPressed(this, press);

    protected override void OnDestroyed()
    {
        if (Tile.Alive() && Tile.Node.Parent != Node) Tile.Node.Destroy();
        base.OnDestroyed();
    }

    private void Land()
    {
        TweenLifecycle.Kill(flight);
        if (Tile.Node.Parent == Node) return;
        Tile.Node.SetParent(Node);
        (Tile.Node.Order, Tile.Rect!.AnchoredPosition3D, Tile.Rect.Scale) = (0, Vector3.Zero, Vector3.One);
    }
}
